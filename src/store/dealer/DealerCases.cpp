/*
 * Builds a case for each weapon of a list, places them on an arc and puts bookends at both ends.
 * The cases start switched off and without their weapons; the carousel switches on those near the
 * focus and has a weapon loaded when its case first opens. Spawning destroys the old root with all
 * that hangs below it, and routines still busy with an old case notice that by its missing node.
 * After spawning, activeIndex is set but the camera hasn't moved, so the caller has to show the
 * case in focus.
 */
#include "store/dealer/DealerCases.h"

#include "device/QualityHandler.h"
#include "economy/TimegateController.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float Radius = 7;  // of the arc

// Degrees from a case to the next one, by the sizes of both.
constexpr float Spacings[4][4] = {{20, 25, 30, 35}, {26, 31, 36, 40}, {32, 36, 40, 46}, {37, 42, 45, 51}};
constexpr float Lengths[] = {2.090273f, 3.268206f, 4.446139f, 5.624073f};

// The number of the case type is the index into Spacings and Lengths, so it has to stay within 0
// to 3. A further size needs a new row and column there.
size_t SizeOf(const WeaponCase& shown) { return static_cast<size_t>(shown.weapon->caseType); }
std::string CaseName(const Weapon& weapon) { return fmt::format("Case_{}", EnumeratorName(weapon.caseType)); }

bool HasReflections() { return PlayerSettings::RENDERQUALITY != 1; }
// Plainer things for weaker devices.
std::string_view Suffix() { return PlayerSettings::LOWMEMORYDEVICE || !HasReflections() ? "_LQ" : ""; }

Ref<SceneObject> AddProp(std::string_view name, const Ref<SceneObject>& node) {
  const auto path = fmt::format("StoreScene/Props/Store_Scene_Prop_{}{}", name, Suffix());
  return Instantiate(Resources::LoadTemplate(path), node);
}

Ref<Animation> AddCase(const std::string& name, const Ref<SceneObject>& node) {
  const auto model = Instantiate(Resources::LoadTemplate("StoreScene/" + name), node);
  if (!model) return nullptr;
  const auto animation = model->Get<Animation>();
  // These are the clips that the carousel plays and waits for. At this speed one of three seconds
  // is over in two.
  for (const char* const clip : {"latch", "open", "close"}) animation->State(clip).speed = 1.5f;
  return animation;
}

std::string_view LogoOf(std::string_view packPath) {
  // Packs without a logo of their own share the free one.
  return packPath == "02_Allied" || packPath == "03_Swat" ? packPath : "00_Free";
}

}  // namespace

WeaponCase::Standing WeaponCase::StandingOf(Row<Weapon> weapon) {
  // Ownership is asked first, so a purchased weapon counts as owned whatever its timer says.
  if (weapon->itemPurchased) return Standing::Owned;
  return TimegateController::present->CheckUnlockAvailability(weapon, 0) ? Standing::OnItsWay
                                                                         : Standing::ForSale;
}

void DealerCases::SpawnCases(const Array<Row<Weapon>>& casesToCreate) {
  Destroy(caseRoot_);
  CleanUp();
  caseRoot_ = NewObject("CaseRoot", object);
  weaponCases.clear();
  int focused = 0;
  for (const Row<Weapon>& weapon : casesToCreate) {
    // The count before the case is added is the index it will get. If the weapon is third in the
    // list, focused becomes 2; if it isn't in the list, it stays 0.
    if (weapon == ActiveEquipment::ACTIVEWEAPON) focused = CaseCount();
    weaponCases.push_back(CreateCase(weapon));
  }
  CircleCases();
  CreateBookends();
  activeIndex = focused;
}

// ---- One case

Shared<WeaponCase> DealerCases::CreateCase(Row<Weapon> weapon) const {
  const auto created = Shared<WeaponCase>::Make();
  created->weapon = weapon;
  created->standing = WeaponCase::StandingOf(weapon);
  created->node = NewObject("CaseRoot_" + weapon->shortNameOfItem, caseRoot_);
  created->node->SetActive(false);
  created->model = AddCase(CaseName(*weapon), created->node);
  AddLogo(*created);
  if (HasReflections()) {
    created->reflection = AddCase(CaseName(*weapon), created->node);
    // The same case once more, turned over to serve as its mirror image.
    created->reflection->object->SetLocalAngles({90, 180, 0});
  }
  AddProp(fmt::format("{}_0{}", EnumeratorName(weapon->caseType), activeIndex % 2 + 1), created->node);
  return created;
}

void DealerCases::AddLogo(const WeaponCase& created) const {
  const std::string place = fmt::format("Z_{}_Foam_PackLogo", CaseName(*created.weapon));
  for (const Ref<SceneObject>& part : created.model->object->AllBelow()) {
    // The logo hangs on a part of the model that is found by name alone, so the models have to
    // keep to this pattern.
    if (part->Name() != place) continue;
    const auto badge = Instantiate(Resources::LoadTemplate("StoreScene/Case_PackLogo"), part);
    const auto path = fmt::format("StoreScene/PackLogo_{}", LogoOf(created.weapon->packPath));
    const auto logo = Resources::Load<Material>(path);
    if (!logo) Log::Warning("No Proper Logo Material Specified");
    badge->GetBelow<MeshRenderer>()->SetSharedMaterial(logo);
    return;
  }
  Log::Info(" no parent Found");
}

// Weapons are heavy: each comes when its case opens, and those that were looked at before go again.
void DealerCases::CleanUp() {
  casesLoaded_ = 0;
  Resources::Unload("StoreScene/Foam/*");
  Resources::Unload("Guns/Models/*");
}

void DealerCases::LoadWeaponMesh(WeaponCase& opened) {
  const Weapon& weapon = *opened.weapon;
  const auto insert = Resources::LoadTemplate(fmt::format("StoreScene/Foam/{}/{}_Foam_{}", weapon.packPath,
                                                          CaseName(weapon), weapon.shortNameOfItem));
  // Without an insert the case still opens, but empty. It isn't counted, and the next opening
  // tries again.
  if (!insert) return;
  opened.foam = Instantiate(insert, opened.node);
  opened.foam->SetLocalPosition(Zero);
  opened.foam->SetLocalAngles({270, 0, 0});
  if (const auto quality = QualityHandler::GetInstance()) {
    // The pivot's yaw is subtracted, so the reflections fit the direction in which the camera
    // looks at this moment: at a yaw of 40 the angle is 307.
    quality->matrix = PoseMatrix(Zero, FromAngles({45, 347 - cameraPivot->LocalAngles().y, 0}), One);
    quality->UpdateSpecificCubemap(opened.foam);
  }
  constexpr int MostLoaded = 4;
  // CleanUp sets the count back to 0, so this happens at every fourth weapon, or at each one where
  // memory is low.
  if (++casesLoaded_ == MostLoaded || PlayerSettings::LOWMEMORYDEVICE) CleanUp();
}

// ---- The arc

void DealerCases::CircleCases() {
  float angle = 0;
  for (size_t i = 1; i < weaponCases.size(); ++i) {
    WeaponCase& placed = *weaponCases[i];
    // The angles add up from case to case, and the first stays at 0. Sizes 0, 1, 0 give 25 and
    // then 25 + 26 = 51. The stored angle is negative and is also the yaw that the camera turns
    // to.
    angle += Spacings[SizeOf(*weaponCases[i - 1])][SizeOf(placed)];
    placed.angle = -angle;
    const float turned = glm::radians(angle);
    // The centre of the arc lies at z = -Radius, which puts the first case at the origin. At 25
    // degrees a case stands at about x = -2.96 and z = -0.66.
    placed.node->SetLocalPosition({-Radius * std::sin(turned), 0, Radius * std::cos(turned) - Radius});
    placed.node->SetLocalAngles({0, placed.angle, 0});
  }
}

// They stand beside a pistol's case; a longer one pushes them aside.
void DealerCases::CreateBookends() const {
  const auto add = [](std::string_view name, const WeaponCase& last, float side) {
    const auto end = AddProp(name, last.node);
    // A longer case grows to both sides, so its end moves by half the difference: (3.268 - 2.090)
    // / 2, or about 0.59, for size 1 and nothing for size 0. The row runs towards negative x,
    // hence the signs below.
    const float aside = (Lengths[SizeOf(last)] - Lengths[0]) / 2;
    if (end) end->SetLocalPosition(WithX(end->LocalPosition(), side * aside));
  };
  add("End_Left", *weaponCases.front(), 1);
  add("End_Right", *weaponCases.back(), -1);
}
