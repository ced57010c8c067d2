/*
 * Waits for the weapon's model, looks for named markers in it and gives the controlling object a
 * component for each mechanism they show. GetWeapon keeps a fixed order: the capacity first, since
 * a cylinder is built with it, then the parts, then the animation clips, since a clip can alter
 * the magazine part. The results go into the shared WeaponState, where a null controller means
 * that the weapon lacks the mechanism. The flag weaponManagerIsSetup is set last.
 */
#include "simulator/parts/PartDiscovery.h"

#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/CylinderLogic.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/HeldTrigger.h"
#include "simulator/parts/LogicHammer.h"
#include "simulator/parts/LogicLidAccessMagazine.h"
#include "simulator/parts/LogicMagazine.h"
#include "simulator/parts/LogicSafety.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/parts/LogicSlidingTrigger.h"
#include "simulator/parts/LogicVerticalIronSights.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/rounds/WeaponAmmunition.h"
#include "simulator/weapon/SimPSManager.h"
#include "simulator/weapon/WeaponKick.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

namespace {

// A template may bring a part along.
template <typename Part>
Ref<Part> PartOn(SceneObject& object) {
  // Takes the one that is there, so that the object does not end up with two of a kind.
  const auto present = object.Get<Part>();
  return present ? present : object.Add<Part>();
}

}  // namespace

// The marker is looked for four times a second, and nothing below runs before it is found.
Routine PartDiscovery::GetWeapon() {
  while (!Find("Z_Weapon")) co_await Seconds(0.25f);
  model_ = Find("Z_Weapon")->Parent();

  auto& ammunition = *As<WeaponAmmunition>();
  defaultMagazineCapacity = Truncate(ActiveEquipment::ACTIVEWEAPON->characteristics->capacity);
  magazineCapacity = defaultMagazineCapacity;
  ammunition.SetAmmoFromCurrentMag(false);

  AddParts();
  ClassifyClips();
  ammunition.LimitAmmo(PlayerSettings::SIMULATOR_LIMITEDAMMO);
  controller_simManager = object->Get<SimManager>();
  controller_simManager->GenerateAudio();
  weaponManagerIsSetup = true;
}

// The component goes on the controlling object, not on the marker. A model without the marker
// gives null, so later uses have to test for it.
template <typename Part>
Ref<Part> PartDiscovery::PartFor(std::string_view marker) {
  return Find(marker) ? PartOn<Part>(*object) : nullptr;
}

void PartDiscovery::AddParts() {
  receiverProperties.logicController = PartOn<GunSimReceiverLogic>(*object);
  fireSelectProps.logicController = PartFor<FireSelectLogic>("Z_FMRoot");
  if (const auto cylinder = Find("Z_Cylinder")) {
    const auto cartridge = CatalogueLookups::GetShellToUse(ActiveEquipment::ACTIVEWEAPON->ejectionProperty);
    cylinderProperties =
        std::make_shared<CylinderProperties>(cylinder, defaultMagazineCapacity, cartridge.value_or(""));
    cylinderLogic = PartOn<CylinderLogic>(*object);
  }
  controller_SlidingTrigger = PartFor<LogicSlidingTrigger>("Z_SlidingTriggerRoot");
  slideClass.logicController = PartFor<LogicSlide>("Z_SlideRoot");
  hammerClass.logicController = PartFor<LogicHammer>("Z_HammerRoot");
  if (hammerClass.logicController) hammerFireSoundDelay = 0.042f;
  controller_magazine = PartFor<LogicMagazine>("Z_MagazineRoot");
  safetyProperties.logicController = PartFor<LogicSafety>("Z_SafetyRoot");
  controller_VerticalIronSights = PartFor<LogicVerticalIronSights>("Z_VerticalIronSightRoot");
  controller_Lid = PartFor<LogicLidAccessMagazine>("Z_TopLidRoot");
  // The ejection marker is preferred, but a feed marker alone is enough; with neither there is no
  // shell manager.
  shellManager = PartFor<SimShellManager>(Find("Z_AmmoEjection") ? "Z_AmmoEjection" : "Z_AmmoFeed");
  FindMovingBarrel();
  WEAPON->Add<WeaponKick>();
  trigger = WEAPON->GetBelow<HeldTrigger>();
  controllerPS = PartFor<SimPSManager>("PS_Root");
}

void PartDiscovery::FindMovingBarrel() {
  barrelTransform = Find("Z_Barrel");
  // barrelTransform can be set while the reset position is missing, so hasMovingBarrel is what
  // tells that both were found.
  if (!barrelTransform) return;
  barrelResetTransform = Find("Z_BarrelResetPosition");
  if (!barrelResetTransform) return;
  Log::Info("Moving Barrel detected");
  hasMovingBarrel = true;
}

void PartDiscovery::ClassifyClips() {
  const auto animation = WEAPON->Get<Animation>();
  if (!animation) return;
  animationReloading.clear();
  for (const std::string& name : animation->Names()) ClassifyClip(name);
  if (!hasLoopAnim()) return;
  Log::Info(" =--------------------------=-========================== Special Looping animation Registered ");
}

// The first matching word decides, so the order of the tests matters: a name with both Fire and
// Reload is kept as a fire clip and does not reach the reload branch. Where two clips share a word
// such as MagTilt, the later one replaces the earlier. A name without a known word is ignored.
void PartDiscovery::ClassifyClip(const std::string& name) {
  if (Contains(name, "Range")) return;  // the range weapon's
  if (Contains(name, "Fire")) {
    KeepFireClip(name);
  } else if (Contains(name, "MagTilt")) {
    animationMagTilt = name;
  } else if (Contains(name, "MagEject")) {
    animationMagEject = name;
  } else if (Contains(name, "Reload")) {
    ClassifyReloadClip(name);
  } else if (Contains(name, "AmmoFeed")) {
    (Contains(name, "Back") ? animationFeedBack : animationFeedForward) = name;
  } else if (Contains(name, "StripLoad")) {
    animationStripLoad = name;
  } else if (Contains(name, "Charge")) {
    if (Contains(name, "Sim")) animationSimCharge = name;
    (Contains(name, "Locked") ? animationChargeLocked : animationCharge) = name;
  }
}

// A name with Open, Detach or Close has a place of its own; the others join the list in the order
// in which the animation names them.
void PartDiscovery::ClassifyReloadClip(const std::string& name) {
  if (Contains(name, "Open")) {
    animationLidOpen = name;
  } else if (Contains(name, "Detach")) {
    animationMagDetach = name;
    if (controller_magazine) controller_magazine->SetMagDetachState(true);
  } else if (Contains(name, "Close")) {
    animationLidClose = name;
  } else {
    animationReloading.push_back(name);
  }
}
