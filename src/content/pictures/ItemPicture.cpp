#include "content/pictures/ItemPicture.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "content/armoury/Barrels.h"
#include "content/interface/Theme.h"
#include "content/items/Items.h"
#include "content/weapons/Cartridge.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"

using enum Finish;

namespace {

// Told apart by their bullets, and by a ring around them.
constexpr struct Ammunition {
  std::string_view name;
  Finish bullet, ring;
  Finish casing = Brass;
} Ammunitions[] = {
    {"Ammo_Standard", Copper, Copper},
    {"Ammo_Overpressure", Copper, Copper, Stainless},
    {"Ammo_FullMetalJacket", Stainless, Stainless},
    {"Ammo_HollowPoint", Copper, Bore},
    {"Ammo_Incendiary", Copper, RedPaint},
    {"Ammo_Explosive", Copper, YellowPaint},
    {"Ammo_ArmorPiercing", Bore, Bore},
    {"Ammo_ArmorPiercing_Exp", Bore, YellowPaint},
    {"Ammo_ArmorPiercing_Inc", Bore, RedPaint},
    {"Ammo_Zombie", GreenPaint, GreenPaint, Stainless},
};

// Parts of weapons that stand for those of all weapons of their kind.
constexpr struct OwnPart {
  std::string_view item, weapon, part;
} OwnParts[] = {
    {"NativePlus_556", "G36K", "Magazine"},
    {"NativePlus_9x19", "M9", "Magazine"},
    {"NativePlus_12G", "12Gauge", "Cartridge"},
};

constexpr std::string_view BarrelLevel = "BarrelLevel";  // and which of the three

// The others take up room unseen, so that all three are shown in the same scale.
Ref<SceneObject> ShowBarrel(char level, const Ref<SceneObject>& studio) {
  constexpr std::string_view Weapon = "GalilAce";
  const auto whole = Weapons::Find(Weapon)->Alone("Barrel").Show(Weapon, studio);
  Barrels::Add(Weapon, whole);
  for (const auto& barrel : whole->Find("A_BarrelExtensions")->Children()) {
    barrel->SetActive(true);
    barrel->GetBelow<MeshRenderer>()->SetEnabled(barrel->Name().back() == level);
  }
  return whole;
}

// Three rounds, one above the other.
Ref<SceneObject> ShowRounds(const Ammunition& ammunition, const Ref<SceneObject>& studio) {
  constexpr Cartridge Round = Cartridges::Rifle762x51;
  constexpr float Apart = 14, RingWidth = 3.5f;
  const float radius = Round.mouth * 0.93f + 0.12f;
  Model model;
  Part& rounds = model.Add("Rounds");
  for (int i = 0; i < 3; ++i) {
    const float height = Apart * static_cast<float>(i);
    rounds[ammunition.casing].Turned(Round.Case(), height);
    rounds[ammunition.bullet].Turned(Round.Bullet(), height);
    if (ammunition.ring == ammunition.bullet) continue;
    rounds[ammunition.ring].Turned({{Round.length, 0},
                                    {Round.length, radius},
                                    {Round.length + RingWidth, radius},
                                    {Round.length + RingWidth, 0}},
                                   height);
  }
  return model.Build().Show("Rounds", studio);
}

template <typename Rows>
auto Find(const Rows& rows, std::string_view name, auto member) {
  const auto row = std::ranges::find(rows, name, member);
  return row == std::end(rows) ? nullptr : &*row;
}

}  // namespace

bool ItemPicture::IsModelled(const std::string& item, bool isMount) {
  return item == "Native" || item.starts_with(BarrelLevel) || Find(Ammunitions, item, &Ammunition::name) ||
         Find(OwnParts, item, &OwnPart::item) || !Items::ModelOf(item, isMount).empty();
}

std::string ItemPicture::Subject() const {
  if (item != "Native") return fmt::format("{}{} {}", isCut ? "Cut " : "", isMount ? "Mount" : "Item", item);
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  return "Native " + (weapon ? weapon->shortNameOfItem : "");
}

Ref<SceneObject> ItemPicture::Model(const Ref<SceneObject>& studio) const {
  if (item == "Native") {
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    return weapon ? Weapons::Show(weapon->shortNameOfItem, studio) : nullptr;
  }
  if (item.starts_with(BarrelLevel)) return ShowBarrel(item.back(), studio);
  if (const Ammunition* const ammunition = Find(Ammunitions, item, &Ammunition::name)) {
    return ShowRounds(*ammunition, studio);
  }
  if (const OwnPart* const own = Find(OwnParts, item, &OwnPart::item)) {
    return Weapons::Find(own->weapon)->Alone(own->part).Show(own->part, studio);
  }
  const auto model = Instantiate(Resources::LoadTemplate(Items::ModelOf(item, isMount)), studio);
  for (const auto& part : model->AllBelow()) {
    if (part->Name() == "M_Lens_Range") part->SetActive(false);  // which is only a hole
  }
  // The studio's lamp does: another one takes programs of its own, and the player waits for them.
  for (const auto& torch : model->GetAllBelow<Light>()) torch->SetEnabled(false);
  return model;
}

ModelPicture::Pose ItemPicture::Posed() const {
  constexpr float Plate = 0.82f;  // as bright as a plate of that colour looks
  constexpr Colour Ground{Theme::Slate.r * Plate, Theme::Slate.g * Plate, Theme::Slate.b * Plate, 1};
  const Vector3 fromAbove{0, 24, -14};
  return {.turn = item == "Native" ? Zero : fromAbove,
          .room = room,
          .ground = isCut ? Colour{0, 0, 0, 0} : Ground};
}
