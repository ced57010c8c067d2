/*
 * Tells ModelPicture how to portray an item: under which name to keep the portrait, which models
 * to wait for, what to put into the studio and how to turn it. The item's name decides: the weapon
 * in hand, a barrel, a type of ammunition and a weapon's own part are handled apart, and the rest
 * is looked up among the items. A new kind of name has to be considered in IsModelled, Subject,
 * Models and Model alike.
 */
#include "content/pictures/ItemPicture.h"

#include <algorithm>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "content/armoury/Barrels.h"
#include "content/armoury/Rounds.h"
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
  // Where both are the same, AddRound leaves the ring out. AddShell shows no bullet and leaves it
  // out only for Copper, so Ammo_FullMetalJacket has a ring on shells but none on rounds.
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
constexpr std::string_view WithBarrels = "GalilAce";

// The others take up room unseen, so that all three are shown in the same scale.
Ref<SceneObject> ShowBarrel(char level, const Ref<SceneObject>& studio) {
  const auto whole = Weapons::Find(WithBarrels)->Alone("Barrel").Show(WithBarrels, studio);
  Barrels::Add(WithBarrels, whole);
  for (const auto& barrel : whole->Find("A_BarrelExtensions")->Children()) {
    barrel->SetActive(true);
    // Only the renderer is switched off, as ModelPicture measures the meshes without asking
    // whether they are drawn.
    barrel->GetBelow<MeshRenderer>()->SetEnabled(barrel->Name().back() == level);
  }
  return whole;
}

// The model of the cartridge that the weapon in use fires.
std::string CartridgeInUse() {
  // Empty without a weapon in use or a known shell; ShowRounds then falls back on a rifle
  // cartridge.
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  return weapon ? CatalogueLookups::GetShellToUse(weapon->ejectionProperty).value_or("") : "";
}

void AddRing(Part& part, Finish finish, float from, float radius, float height) {
  constexpr float Width = 3.5f;
  part[finish].Turned({{from, 0}, {from, radius}, {from + Width, radius}, {from + Width, 0}}, height);
}

void AddRound(Part& part, const Cartridge& round, const Ammunition& ammunition, float height) {
  part[ammunition.casing].Turned(round.Case(), height);
  part[ammunition.bullet].Turned(round.Bullet(), height);
  if (ammunition.ring == ammunition.bullet) return;
  // The ring starts where the case ends. With a mouth of 4 its radius is 3.84, a little less than
  // the case's.
  AddRing(part, ammunition.ring, round.length, round.mouth * 0.93f + 0.12f, height);
}

constexpr float ShellRadius = 11.2f;

// Its pellets lie in a red hull, whatever they are made of.
void AddShell(Part& part, const Ammunition& ammunition, float height) {
  constexpr float Hull = 10.1f, Head = 16, Mouth = 62;
  part[ammunition.casing].Turned({{0, 0},
                                  {0, ShellRadius, 0.5f},
                                  {1.6f, ShellRadius, 0.5f},
                                  {2, Hull + 0.2f, 0.3f},
                                  {Head, Hull + 0.2f},
                                  {Head, 0}},
                                 height);
  // The hull starts 1 before the head ends, so that no gap opens between them.
  part[RedPlastic].Turned({{Head - 1, 0}, {Head - 1, Hull}, {Mouth, Hull, 2}, {Mouth, 0}}, height);
  // The ring runs from 50 to 53.5 along the hull and stands out from it by 0.15, or the two
  // surfaces would coincide.
  if (ammunition.ring != Copper) AddRing(part, ammunition.ring, Mouth - 12, Hull + 0.15f, height);
}

// Three rounds, one above the other.
Ref<SceneObject> ShowRounds(const Ammunition& ammunition, const Ref<SceneObject>& studio) {
  constexpr float Gap = 2;
  const std::string name = CartridgeInUse();
  // A cartridge that Rounds knows comes first, even if its name begins like a shell's. For a
  // shell, round refers to the rifle cartridge but isn't used.
  const Cartridge* const known = Rounds::Find(name);
  const bool isShell = !known && name.starts_with("Ammo_12G");
  const Cartridge& round = known ? *known : Cartridges::Rifle762x51;
  // Shells are 2 * 11.2 + 2 = 24.4 apart, so they lie at 0, 24.4 and 48.8. They needn't be
  // centred, as ModelPicture moves the middle of the whole into view.
  const float apart = 2 * (isShell ? ShellRadius : round.base) + Gap;
  Model model;
  Part& rounds = model.Add("Rounds");
  for (int i = 0; i < 3; ++i) {
    const float height = apart * static_cast<float>(i);
    isShell ? AddShell(rounds, ammunition, height) : AddRound(rounds, round, ammunition, height);
  }
  return model.Build().Show("Rounds", studio);
}

// The result points into the table itself, so rows must outlive it; null if no name matches
// exactly.
template <typename Rows>
auto Find(const Rows& rows, std::string_view name, auto member) {
  const auto row = std::ranges::find(rows, name, member);
  return row == std::end(rows) ? nullptr : &*row;
}

}  // namespace

// To be asked before an item is shown: what Model finds in none of its special cases it loads from
// the items and uses at once. "Native" counts as modelled even with no weapon in hand; Model then
// gives null and the control stays invisible.
bool ItemPicture::IsModelled(const std::string& item, bool isMount) {
  return item == "Native" || item.starts_with(BarrelLevel) || Find(Ammunitions, item, &Ammunition::name) ||
         Find(OwnParts, item, &OwnPart::item) || !Items::ModelOf(item, isMount).empty();
}

// ModelPicture keeps portraits by this name and the control's proportions. The weapon in hand and
// its cartridge are therefore part of it where the model depends on them, or a change of weapon
// would bring up the old portrait.
std::string ItemPicture::Subject() const {
  if (Find(Ammunitions, item, &Ammunition::name)) return fmt::format("{} {}", item, CartridgeInUse());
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
  // The eye looks along x with y as the height, so half a turn about z puts the item upside down
  // and shows its other side.
  if (Items::HangsBelow(item)) model->SetLocalAngles({0, 0, 180});
  // The studio's lamp does: another one takes programs of its own, and the player waits for them.
  for (const auto& torch : model->GetAllBelow<Light>()) torch->SetEnabled(false);
  return model;
}

// No portrait is begun before these are ready, so the cases must match those of Model. Ammunition
// has none here, as ShowRounds builds its rounds on the spot.
std::vector<std::string> ItemPicture::Models() const {
  if (item == "Native") {
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    return {Weapons::PathOf(weapon ? weapon->shortNameOfItem : "")};
  }
  if (item.starts_with(BarrelLevel)) return {Weapons::PathOf(WithBarrels)};
  if (const OwnPart* const own = Find(OwnParts, item, &OwnPart::item)) return {Weapons::PathOf(own->weapon)};
  return {Items::ModelOf(item, isMount)};
}

ModelPicture::Pose ItemPicture::Posed() const {
  constexpr float Plate = 0.82f;  // as bright as a plate of that colour looks
  constexpr Colour Ground{Theme::Slate.r * Plate, Theme::Slate.g * Plate, Theme::Slate.b * Plate, 1};
  const Vector3 fromAbove{0, 24, -14};
  // The weapon in hand must stay at exactly Zero: only then, and with a clear ground, does
  // ModelPicture trim the empty space around it.
  return {.turn = item == "Native" ? Zero : fromAbove,
          .room = room,
          .ground = isCut ? Colour{0, 0, 0, 0} : Ground};
}
