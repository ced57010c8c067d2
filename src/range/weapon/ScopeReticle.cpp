/*
 * Hangs a reticle before the scope in use, then fades, resizes and shifts it while the weapon is
 * handled. InitReticle has to run first, since it makes the object and fetches the materials that
 * the rest work on; until then the other methods return without doing anything. Sighting drives
 * the alpha while the weapon is raised or lowered, and has the size worked out anew whenever the
 * fields of view change.
 */
#include "range/weapon/ScopeReticle.h"

#include <algorithm>

#include "catalogue/Sight.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"
#include "state/Tuning.h"

namespace {

using Equipment = ActiveEquipment;

bool IsReflex(const Attachment& scope) { return scope.attachmentType == AttachmentType::ReflexScope; }

Shared<Material> OwnMaterialOf(const Ref<SceneObject>& object) {
  const auto renderer = object ? object->Get<MeshRenderer>() : nullptr;
  return renderer && renderer->SharedMaterial() ? renderer->OwnMaterial() : nullptr;
}

}  // namespace

void ScopeReticle::InitReticle() {
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  if (!scope || (!IsReflex(*scope) && !HasScope())) return;
  reticleParent = Find("P_" + scope->shortNameOfItem + "/M_Lens_Range");
  if (!reticleParent) reticleParent = Find("ObjectsToParent");
  reflexReticle = Instantiate(
      Resources::LoadTemplate(IsReflex(*scope) ? "ScopeHuds/ReflexReticle" : "ScopeHuds/ScopeReticle"),
      reticleParent->Position());
  if (!reflexReticle) return;
  reflexReticle->layer = Layer;
  if (const auto place = MarkOn(*scope, "Sight_Reticle")) {
    reflexReticle->SetPosition(place->Position());
  } else {
    Log::Info(" No reticle Found");
  }
  reflexReticle->SetParent(reticleParent);
  // Read after the parent is set, because it is relative to that parent.
  reticleResetPos = reflexReticle->LocalPosition();
  reflexRetMaterial_ = OwnMaterialOf(reflexReticle);
  if (!reflexRetMaterial_) return;
  const auto sight = scope.As<Sight>();
  SetReticleTexture(sight ? sight->reticleIndex : 1);
  // Comes after the texture, so this colour replaces the red that 999 brings.
  reflexRetMaterial_->colour = IsReflex(*scope) ? Tuning::RETICLECOLOUR : Colour{0, 0, 0, 1};
  // Stays null without a sniper scope, which ScopedFieldCorrection takes as the sign to cap the
  // size.
  if (HasSniperScope()) scopeHUD_ = OwnMaterialOf(reflexReticle->Find("ScopePanel"));
  SetReticleAlpha(0);
}

void ScopeReticle::SetReticleTexture(int reticleID) {
  constexpr int Any = 999;
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  if (!reflexRetMaterial_ || !scope) return;
  if (reticleID == Any) {
    reticleID = Random::Range(1, 10);
    // Alpha is kept, so a hidden reticle stays hidden.
    reflexRetMaterial_->colour = {1, 0, 0, reflexRetMaterial_->colour.a};
  }
  reflexRetMaterial_->texture = Resources::Load<Texture>(
      IsReflex(*scope) ? "ScopeHuds/ReflexReticle_1" : fmt::format("ScopeHuds/ScopeReticle_{}", reticleID));
}

void ScopeReticle::SetReticleAlpha(float value) {
  if (reflexRetMaterial_) reflexRetMaterial_->colour.a = value;
  if (scopeHUD_) scopeHUD_->colour.a = value;
}

void ScopeReticle::ScopedFieldCorrection() {
  if (!reflexReticle || !gunCam) return;
  const Row<Attachment> scope = Equipment::ACTIVESCOPE;
  const float part = scope && IsReflex(*scope) ? 0.2f : 1;  // of the picture: a dot hides what is behind it
  const float distance = glm::distance(reflexReticle->Position(), gunCam->object->Position());
  // The scale at which the picture just fills the view. At a distance of 0.5 and a field of 30
  // degrees it is 0.5 * 0.268 / 0.128, about 1.05: a sniper scope gets that, another scope 1, a
  // reflex sight 0.21.
  const float filling = distance * std::tan(glm::radians(gunCam->fieldOfView) / 2) / Radius;
  reflexReticle->SetLocalScale(One * (scopeHUD_ ? filling : std::min(part * filling, 1.0f)));
}

void ScopeReticle::SlideDot(float yaw) {
  if (!reflexRetMaterial_) return;
  constexpr float Behind = 150;
  // Yaw counts up to 360, so small turns the other way are just below it. With an
  // enableOffsetAngle of 2, a yaw of 2.4 gives -0.4, 3 gives -1, 359 gives 0 and 350 gives -1 at
  // once.
  const bool isLeft = yaw > Behind && yaw < 360 - enableOffsetAngle;
  const float aside = isLeft ? -1
                      : yaw > enableOffsetAngle && yaw < Behind
                          ? std::clamp(enableOffsetAngle - yaw, -1.0f, 0.0f)
                          : 0;
  reflexRetMaterial_->textureOffset = {aside, 0};
}
