/*
 * Makes the weapon that is held on a range from a row of the weapon tables and the model of the
 * same short name. Build looks up both, then adds a camera, a sound source, the pivots and the
 * handler to one root. AddPivots turns measures of the model into two places, at the hip and
 * behind the sights; SetUp fills the handler's settings from the catalogue, the mechanics and the
 * model's pieces. A name without a row or a model yields null.
 */
#include "content/range_weapons/RangeWeapons.h"

#include <algorithm>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "content/armoury/HandlingSounds.h"
#include "content/armoury/Measures.h"
#include "content/armoury/SightLine.h"
#include "content/armoury/Specialities.h"
#include "content/range_weapons/Reticles.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range_weapon/RangeGunHandler.h"
#include "simulator/M3Parts.h"

namespace {

// Decimetres from the eye to the trigger: to the left, up and back. The weapon looks ahead, so it points at
// the middle of the picture.
struct Hold {
  Vector3 hip;
  float sighted;  // how far back
};
// Sighted, a pistol goes farther from the eye, from 5.2 to 5.6, and a shouldered weapon comes
// nearer, from 4.6 to 3.4.
constexpr Hold OneHanded{{-0.95f, -1.05f, -5.2f}, -5.6f}, Shouldered{{-0.95f, -1.15f, -4.6f}, -3.4f};

// Takes the first row with exactly this name, and never an alternate. Empty rows have to be passed
// over before anything is read from them.
Row<Weapon> Named(std::string_view shortName) {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (weapon && !weapon->isAlternate && weapon->shortNameOfItem == shortName) return weapon;
  }
  return nullptr;
}

void AddPivots(const Ref<SceneObject>& root, const Weapon& weapon, const Model::Built& built) {
  const Measures measures(built);
  const bool isOneHanded = weapon.weaponType == WeaponType::Pistol;
  const Hold& hold = isOneHanded ? OneHanded : Shouldered;
  const Vector3 centre = measures.Centre(), trigger = WithX(measures.Of("Trigger").Middle(), 0);
  const auto parent = NewObject("ParentPivot", root);
  parent->SetLocalAngles({0, 180, 0});
  // The trigger has to land on the hold, while the pivot is reckoned for the centre, so the way
  // between them is taken off.
  NewObject("Unsighted_Pivot", parent)->SetLocalPosition(hold.hip - (trigger - centre));
  const Vector2 sights = SightLine::Place(built);
  // Brings the line of sight to the height of the eye and the trigger to its sighted distance.
  // With sights 0.6 above the centre and a trigger 0.5 behind it, a shouldered weapon gets a
  // height of -0.6 and a back of -2.9.
  const float height = centre.y - sights.y, back = hold.sighted - (trigger.z - centre.z);
  NewObject("Sighted_Pivot", parent)->SetLocalPosition({-sights.x, height, back});
}

void SetFireModes(RangeGunSettings& settings, const Weapon& weapon) {
  const Mechanics& mechanics = Mechanics::Of(weapon.shortNameOfItem);
  settings.fireMode = mechanics.StartingMode(weapon);
  FireSelectProperties& selector = settings.fireSelectProps;
  for (const FireModes mode : mechanics.selector) {
    if (mode == FireModes::Safe) continue;
    // The index is that in the list without Safe, not in the mechanics' selector: a mode that
    // comes second there, after Safe, gets 0.
    if (mode == settings.fireMode) selector.currentIndex = static_cast<int>(selector.selectFireStates.size());
    selector.selectFireStates.push_back({.fireMode = mode});
  }
  selector.toggleSound = Sounds::OfPart("Selector");
  settings.enableFireSelect = selector.selectFireStates.size() > 1;
}

void SetUp(RangeGunSettings& settings, const Weapon& weapon, const Model::Built& built) {
  const WeaponCharacteristics& facts = *weapon.characteristics;
  const Mechanics& mechanics = Mechanics::Of(weapon.shortNameOfItem);
  SetFireModes(settings, weapon);
  settings.cycleFire = facts.action == ReceiverType::BoltActionRifle || built.Find("ForeEnd");
  settings.reloadStyle = facts.reloadStyle;
  // Rounds that go in one by one can be broken off between two of them.
  settings.canInterruptReload = facts.reloadStyle == ReloadStyle::Individual;
  settings.maxMagCapacity = Truncate(facts.capacity);
  settings.useStripperClip = mechanics.magazine == MagazineType::Stripper;
  // Depends on useStripperClip and cycleFire, so both must be set before.
  settings.cycleAfterReload = !settings.useStripperClip && !settings.cycleFire;
  settings.sightedOffset = 2.4f;
  HandlingSounds::Give(settings, weapon);
  const auto slide = HandlingSounds::Slide(weapon, built);
  settings.soundSlideExtended = slide.extended;
  settings.soundSlideReturned = slide.returned;
}

Ref<SceneObject> Build(const std::string& path) {
  const Row<Weapon> weapon = Named(path.substr(path.rfind('_') + 1));
  const Model::Built* const built = weapon ? Weapons::Find(weapon->shortNameOfItem) : nullptr;
  if (!built) return nullptr;
  const auto root = NewObject();
  root->Retag("Gun");
  const auto camera = root->Add<Camera>();
  camera->clear = Camera::Clear::Depth;
  camera->fieldOfView = 30;
  camera->farPlane = 40;
  camera->SetEnabled(false);
  root->Add<SoundSource>();
  AddPivots(root, *weapon, *built);
  NewObject("ObjectsToParent", root);
  // The crank is recognised by the model, the other special weapon by its name.
  if (Specialities::HasCrank(*built)) root->Add<Range_M3Init>();
  if (weapon->shortNameOfItem == "STENMKIIS") root->Add<Range_STENMKIISInit>();
  const auto handler = root->Add<RangeGunHandler>();
  // Switched off before its settings are filled in, and left so for whoever takes the weapon.
  handler->SetEnabled(false);
  SetUp(*handler, *weapon, *built);
  return root;
}

}  // namespace

void RangeWeapons::Register() {
  Resources::RegisterTemplate("RangeWeapons/RangeWeapon_*", Build);
  Reticles::Register();
}
