#include "content/range_weapon/PlayersHands.h"

#include "content/armoury/Measures.h"
#include "content/clay/ClayMesh.h"
#include "content/range_weapon/Holding.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float Centimetre = 0.1f;                                         // in game units
constexpr Vector3 Elbows[] = {{1.9f, -3.4f, 1.2f}, {-1.9f, -3.6f, 1.6f}};  // from the eye

void Cast(const Clay& clay, int part, float cell, Mesh& mesh) {
  const ClayMesh::Casting casting = ClayMesh::Cast(clay, part, cell);
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  if (part == Hands::Sleeve) mesh.furtherParts.push_back(static_cast<std::uint32_t>(mesh.triangles.size()));
  for (const ClayMesh::Casting::Vertex& vertex : casting.vertices) {
    const Vector3 tint = clay.stuffs[static_cast<size_t>(vertex.stuff)].colour * vertex.open;
    mesh.vertices.push_back({vertex.place * Centimetre, vertex.normal, {}, {tint.x, tint.y, tint.z, 1}});
  }
  for (const std::uint32_t corner : casting.triangles) mesh.triangles.push_back(first + corner);
}

Shared<Mesh> CastHand(const Grasp& grasp) {
  const Clay clay = Hands::Of(grasp);
  const auto mesh = Shared<Mesh>::Make();
  for (const int part : {Hands::Outside, Hands::Inside}) Cast(clay, part, 0.35f, *mesh);
  return mesh;
}

Shared<Mesh> CastForearm() {
  const Clay clay = Hands::Forearm();
  const auto mesh = Shared<Mesh>::Make();
  for (const int part : {Hands::Cuff, Hands::Strap, Hands::Sleeve}) Cast(clay, part, 0.4f, *mesh);
  return mesh;
}

Ref<SceneObject> Show(std::string_view name, const Ref<SceneObject>& parent,
                      std::vector<Shared<Material>> materials) {
  const auto object = NewObject(name, parent);
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = Shared<Mesh>::Make();  // until the real one is there
  renderer->castsShadow = renderer->takesShadow = false;
  renderer->SetSharedMaterials(std::move(materials));
  return object;
}

}  // namespace

void PlayersHands::Add(const Ref<SceneObject>& onModel, const Model::Built& built) {
  const auto object = NewObject("Hands", onModel);
  object->SetLocalPosition(WithX(Measures(built).Of("Trigger").Middle(), 0));
  const auto hands = object->Add<PlayersHands>();
  const Holding holding = Holding::Of(built);
  hands->AddHand(Shooting, holding.shooting.wrist);
  hands->AddHand(Supporting, holding.supporting.wrist);
  if (!Graphics::IsOpen()) return;
  hands->meshes_ = std::async(std::launch::async, [holding] {
    return std::array{CastHand(holding.shooting), CastHand(holding.supporting)};
  });
}

void PlayersHands::AddHand(Side side, Vector3 wrist) {
  const auto glove = Finishes::Of(Finish::Glove);
  hands_[side] = Show(side == Shooting ? "Shooting" : "Supporting", object, {glove});
  forearms_[side] = Show("Forearm", hands_[side], {glove, Finishes::Of(Finish::Drill)});
  forearms_[side]->SetLocalPosition(wrist * Centimetre);
}

void PlayersHands::FirstFrame() {
  if (meshes_.valid()) {
    static const Shared<Mesh> forearm = CastForearm();
    for (const Side side : {Shooting, Supporting}) {
      hands_[side]->Get<MeshRenderer>()->mesh = meshes_.get()[side];
      forearms_[side]->Get<MeshRenderer>()->mesh = forearm;
    }
  }
  const auto whole = object->Parent()->Parent();
  for (const char* const path :
       {"Z_MagazineRoot/Z_Magazine", "Z_MagazineRoot/Z_MagazineTop", "Z_MagazineRoot/Z_SideMagazine"}) {
    if (const auto part = whole->Find(path)) worked_.push_back({part, part->LocalPosition()});
  }
  crane_ = whole->Find("Crane");
}

Vector3 PlayersHands::Taken() const {
  constexpr float ForCartridges = 5, Open = 0.7f;  // decimetres; the sine of half a turn
  Vector3 taken = Zero;
  for (const Part& part : worked_) taken += part.object->LocalPosition() - part.place;
  if (crane_) taken -= Up * ForCartridges * Clamp01(std::abs(crane_->LocalRotation().z) / Open);
  return taken;
}

void PlayersHands::LateFrame() {
  const Vector3 mirrored(PlayerSettings::RIGHTHANDED ? 1 : -1, 1, 1);
  object->SetLocalScale(mirrored);
  hands_[Supporting]->SetLocalPosition(Taken() * mirrored);

  const auto eye = object->GetAbove<Camera>();
  if (!eye) return;
  for (const Side side : {Shooting, Supporting}) {
    const Vector3 elbow = hands_[side]->ToLocal(eye->object->ToWorld(Elbows[side] * mirrored));
    forearms_[side]->SetLocalRotation(LookRotation(elbow - forearms_[side]->LocalPosition()));
  }
}
