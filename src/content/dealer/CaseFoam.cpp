/*
 * Builds the insert of a gun case from a resource path that ends in a weapon's name. The weapon's
 * model is enlarged to suit the case, its silhouette is cut out of the foam, and the model is laid
 * into the hole. Outline and model must use the same enlargement and the same middle, or the
 * weapon would not fit its cutout.
 */
#include "content/dealer/CaseFoam.h"

#include <algorithm>

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/armoury/Measures.h"
#include "content/armoury/Paint.h"
#include "content/dealer/GunCase.h"
#include "content/dealer/Silhouette.h"
#include "content/modelling/Filling.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

namespace {

// How much larger the weapon is shown than it is, so that it fills its case.
float EnlargedFor(const Bounds& weapon, GunCase::Size size) {
  // Borders are counted in the case's units, a hundred to the decimetre, hence the factor 100 on
  // the weapon. The tightest limit wins: room for 1.7 times along and 1.5 times up still gives
  // 1.4.
  constexpr float Most = 1.4f, Border = 32;
  const float across = (size.length - 2 * (GunCase::Wall + Border)) / (weapon.Size().z * 100),
              up = (size.depth - 2 * (GunCase::Wall + Border / 2)) / (weapon.Size().y * 100);
  return std::min({across, up, Most});
}

Model::Built CutFoam(const Outline& weapon, GunCase::Size size) {
  const float right = size.length / 2 - GunCase::Wall, back = size.depth / 2 - GunCase::Wall;
  const Outline whole = Box(-right, -back, right, back, 5);
  Model model;
  Part& part = model.Add("Foam");
  // The upper sheet has the weapon's outline as its hole; the lower one has none and closes the
  // hole's bottom. The outline must already be centred on the case.
  part[Finish::RubberWall].Sheet(whole, GunCase::FoamFrom, GunCase::FoamTop, {1.2f, 1.2f}, {weapon});
  part[Finish::Rubber].Sheet(whole, GunCase::FoamFrom - 1, GunCase::FoamFrom + 8);
  Model::Built built = model.BuildMeshes();
  const Model::Built::Piece& piece = built.pieces.front();
  Filling filling(piece.low, piece.high, 0.05f);
  filling.Add(*piece.mesh);
  piece.mesh->occlusion = filling.Blurred();
  return built;
}

// An alternate finish covers what camouflage would.
void Coat(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& model) {
  const auto coat = Resources::Load<Material>(weapon.MaterialPath(weapon.altMaterialname));
  for (const Model::Built::Piece& piece : built.pieces) {
    auto materials = Paint::MaterialsOf(*weapon.sourceWeapon, built, piece.finishes);
    for (size_t i = 0; i < materials.size(); ++i) {
      // Only finishes that camouflage has replaced differ from their plain material here, so the
      // rest keep theirs.
      if (materials[i] != Finishes::Of(piece.finishes[i])) materials[i] = coat;
    }
    for (const auto& renderer : model->GetAllBelow<MeshRenderer>()) {
      // Shown models share the meshes of the built one, so equal pointers tell which renderer
      // belongs to the piece.
      if (renderer->mesh == piece.mesh) renderer->SetSharedMaterials(materials);
    }
  }
}

// "StoreScene/Foam/<folder>/Case_<size>_Foam_<weapon>"
Ref<SceneObject> BuildInsert(const std::string& path) {
  constexpr std::string_view Word = "_Foam_";
  const Row<Weapon> weapon = FindWeapon(path.substr(path.rfind(Word) + Word.size()));
  if (!weapon) return nullptr;
  const std::string& source = weapon->Original().shortNameOfItem;
  const Model::Built* const built = Weapons::Find(source);
  if (!built) return nullptr;
  const GunCase::Size size = GunCase::SizeOf(weapon->caseType);
  const Bounds bounds = Measures(*built).Whole();
  const float enlarged = EnlargedFor(bounds, size);
  // The outline runs along -z and y of the model, so its middle is taken in those axes, and in the
  // outline's enlarged units.
  const Vector2 middle = Vector2(-bounds.Middle().z, bounds.Middle().y) * 100.0f * enlarged;
  Outline outline = Silhouette::Of(*built, enlarged);
  for (Corner& corner : outline) {
    corner.x -= middle.x;
    corner.y -= middle.y;
  }

  const auto whole = NewObject();
  CutFoam(outline, size).Show("Insert", GunCase::AddFrame("Foam", whole, weapon->caseType));
  const auto body = GunCase::AddFrame("M_" + weapon->shortNameOfItem, whole, weapon->caseType);
  const auto model = built->Show(source, body);
  if (weapon->isAlternate) Coat(*weapon, *built, model);
  const Quaternion lying = AroundAxis(Forward, -90);  // on its left side
  const Vector3 centre = WithX(bounds.Middle(), 0) * enlarged;
  model->SetLocalScale(One * enlarged);
  model->SetLocalRotation(lying);
  // The model is turned about its own origin, which moves its middle to lying * centre. Taking
  // that away puts the middle over the frame's origin, 0.06 decimetres below the foam's top. The
  // thickness is left out of centre, so x = 0 of the model sets the depth.
  model->SetLocalPosition(Up * ((GunCase::FoamTop - 6) / 100) - lying * centre);
  return whole;
}

}  // namespace

void CaseFoam::Register() { Resources::RegisterTemplate("StoreScene/Foam/*", BuildInsert); }
