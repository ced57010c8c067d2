/*
 * Keeps a fixed number of slots for bullet holes and goes round them, so that a new hole takes the
 * slot filled longest ago. InitDecalPool sets the number of slots, and CreateShotDecal makes each
 * object when its slot is first needed. A hole is placed by the surface first, then corrected for
 * round plates and bodies, and may end up as a child of what was hit.
 */
#include "range/weapon/ShotDecals.h"

#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/RoundPart.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/HitSurface.h"
#include "range/weapon/TrueShape.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

constexpr const char* Template = "Decals/shotDecal";

// Holes in these move, fall and vanish with them.
bool Carries(const SceneObject& hit) {
  constexpr std::array<std::string_view, 5> Tags = {"TargetHead", "Target", "Destructable",
                                                    "DestructableChild", "RangeExtra"};
  return std::ranges::find(Tags, hit.Tag()) != Tags.end();
}

Shared<Material> HoleIn(HitSurface surface) {
  // In the order of HitSurface, whose value is the index here.
  constexpr std::array Names = {"Concrete", "Dust", "Metal", "Wood", "Cloth", "Paper"};
  return Resources::Load<Material>(fmt::format("Decals/Holes/{}", Names.at(static_cast<size_t>(surface))));
}

// One at the rim of a round plate would stand half in the air.
void KeepOnPlate(SceneObject& hole, const SceneObject& hit) {
  constexpr float Rim = 0.025f;  // metres
  const auto target = hit.GetAbove<TargetHandler>();
  if (!target || !target->isSteel) return;
  const Vector3 middle = target->targetCentre->Position(), way = hole.Position() - middle;
  // Half the width serves as the plate's radius. With a width of 0.3 a hole may be 0.125 from the
  // middle; one at 0.15 is drawn in to that, along the same line.
  const float most = target->mainCollider->Size().x / 2 - Rim, away = glm::length(way);
  if (away > most) hole.SetPosition(middle + way * (most / away));
}

// Bodies are rounder than the boxes in which they are hit.
void PutOnBody(SceneObject& hole, const RayHit& hit) {
  const auto eye = Camera::Main();
  if (!Graphics::IsOpen() || !eye) return;
  // Without a spot the hole stays where the caller has put it.
  const auto spot = RoundPart::Under(hit, eye->object->Position());
  if (!spot) return;
  hole.SetPosition(spot->point);
  hole.SetRotation(LookRotation(spot->normal));
  hole.SetParent(spot->part);
  if (spot->isSteel) hole.GetBelow<MeshRenderer>()->SetSharedMaterial(HoleIn(HitSurface::Metal));
}

}  // namespace

void ShotDecals::InitDecalPool() {
  constexpr std::array Sizes = {8, 25, 50};  // by picture quality
  const int quality = std::clamp<int>(PlayerSettings::RENDERQUALITY, 1, 3);
  size_t size = static_cast<size_t>(Sizes.at(static_cast<size_t>(quality - 1)));
  // Quality 2 gives 25 holes, and 12 in this mode.
  if (GameFlow::CURRENTGAMEMODE == GameMode::Zombie) size /= 2;
  if (!Resources::LoadTemplate(Template)) return;
  layout.decalParent = NewObject("DecalParent");
  layout.decals.assign(size, nullptr);
}

void ShotDecals::CreateShotDecal(const RayHit& hit, float decScale) {
  const auto surface = hit.collider->object;
  // The test for an empty pool also keeps the remainder below from dividing by zero.
  if (layout.decals.empty() || surface->Name() == "ClothTarget") return;  // paper keeps its own
  const std::optional<RayHit> seen = TrueShape::Under(hit);
  // Leaves before a slot is taken, so no older hole is lost for nothing.
  if (!seen) return;
  // A reference, so that a newly made object is stored in the slot itself.
  Ref<SceneObject>& hole = layout.decals[layout.nextDecal];
  layout.nextDecal = (layout.nextDecal + 1) % layout.decals.size();
  // The last one may have gone with what it was in.
  if (!hole) hole = Instantiate(Resources::LoadTemplate(Template), layout.decalParent);
  // A reused hole may still hang on an earlier target. It goes back to the common parent before
  // its local scale is set, so that target's scale has no part in it.
  hole->SetParent(layout.decalParent);
  hole->SetPosition(seen->point);
  hole->SetRotation(LookRotation(seen->normal));
  hole->SetLocalScale(One * decScale);
  KeepOnPlate(*hole, *surface);
  if (Carries(*surface)) hole->SetParent(surface);
  const auto renderer = hole->GetBelow<MeshRenderer>();
  renderer->SetSharedMaterial(HoleIn(SurfaceOf(*surface)));
  renderer->SetEnabled(true);
  // Comes last, since it may replace the position, rotation, parent and material set above.
  PutOnBody(*hole, hit);
}

void ShotDecals::RemoveDecalPool() {
  // One by one, because holes in targets are no longer below decalParent. The list is emptied
  // first, and CreateShotDecal does nothing until InitDecalPool fills it again.
  for (const Ref<SceneObject>& hole : std::exchange(layout.decals, {})) Destroy(hole);
  Destroy(layout.decalParent);
  Destroy(Find("/Impact Particles"));
  Destroy(Find("/Impact Sounds"));
}
