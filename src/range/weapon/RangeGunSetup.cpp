/*
 * Builds the weapon from the player's equipment and configuration, in one pass through Init.
 * Cameras and model come first, then the mounted items, the ratings and the ammunition, and at
 * last mechanisms, display, clips and sights. The steps hand their results on through the state
 * that all parts of the weapon share, so many of them depend on the ones before. The other parts,
 * such as recoil, sighting and impact effects, are started from here.
 */
#include "range/weapon/RangeGunSetup.h"

#include <algorithm>
#include <array>

#include "catalogue/Ammunition.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "profile/StorageManager.h"
#include "range/RangeStage.h"
#include "range/display/RangeDisplay.h"
#include "range/targets/PaperTargetHandler.h"
#include "range/weapon/Firing.h"
#include "range/weapon/ImpactEffects.h"
#include "range/weapon/Recoil.h"
#include "range/weapon/ScopeReticle.h"
#include "range/weapon/ShotResolution.h"
#include "range/weapon/Sighting.h"
#include "range/weapon/Tracers.h"
#include "range/weapon/WeaponLag.h"
#include "simulator/parts/CylinderProperties.h"
#include "simulator/parts/HeldTrigger.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/weapon/SimPSManager.h"
#include "simulator/weapon/WeaponKick.h"
#include "simulator/weapon/WeaponModels.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"

namespace {

using Equipment = ActiveEquipment;

bool IsShotgun() { return Equipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun; }

}  // namespace

void RangeGunSetup::Init() {
  present_ = this;
  // The sighting gets its default field of view in here, so this comes before InitSighting.
  InitCams();
  const Row<Weapon> weapon = Equipment::ACTIVEWEAPON;
  Gun = WeaponModels::LoadGunMesh(weapon);
  trigger = Gun->GetBelow<HeldTrigger>();
  largeCaliber = weapon->characteristics->ammunition->projectileWeight >= 10;
  if (IsShotgun()) {
    // These are the pellets among which CalculateDamage later divides the damage of a shot.
    decalCount = 5;
    rangeGunVolume = 1;
  }
  CalculateRate();
  As<Sighting>()->InitSighting();
  Load(maxMagCapacity);
  gunCam->SetEnabled(true);

  // The model keeps looking ahead, however it is held.
  Gun->SetParent(weaponPivot ? weaponPivot : object);
  // Before the ratings and the mechanisms, which are to find the weapon with everything on it.
  MountItems();
  TakeRatings();
  // This decides whether the rounds burn, and InitImpacts makes flames only if they do, so the two
  // can't change places.
  LoadAmmunition();
  As<ImpactEffects>()->InitImpacts();
  CalculateDamage();
  Gun->SetLocalPosition(Zero);

  AddMechanisms();
  ShowFireMode();
  CacheAnimations();
  // Runs on beside everything else, for as long as the weapon is there.
  Start(As<Recoil>()->RecoilShrink());
  object->Rename(object->Name() + "_ActiveRangeWeapon");
  As<WeaponLag>()->InitRotateGun();
  As<ScopeReticle>()->InitReticle();
  const auto clamp =
      GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley ? Find("Target_Clamp(Clone)") : nullptr;
  // A paper target that was already set is kept.
  if (clamp && !paperTarget) As<ShotResolution>()->SetPaperTarget(clamp->Get<PaperTargetHandler>());
  As<Sighting>()->InitSightingPositions();
}

void RangeGunSetup::InitCams() {
  const auto sighting = As<Sighting>();
  scopeCam = Camera::Main();
  if (scopeCam) {
    // The camera and the sighting get the same value, so the view starts out at the default.
    scopeCam->fieldOfView = sighting->defaultFOV = RangeStage::CURRENTRANGEFOV;
  } else {
    Log::Warning("There is no main camera for the weapon");
  }
  // A camera found by an earlier call, or set from elsewhere, is kept as it is.
  if (gunCam) return;
  gunCam = object->Get<Camera>();
  if (!gunCam) return Log::Warning("{} has no camera", object->Name());
  gunCam->nearPlane = 0.1f;
}

// ---- What it does

void RangeGunSetup::TakeRatings() {
  const Weapon& weapon = *Equipment::ACTIVEWEAPON;
  As<Recoil>()->CalculateRecoil();
  // The better the accuracy, the smaller the offset: if Lack gives 0.4, it is 0.005.
  accuracyOffset_ = Ratings::Lack(Ratings::ACCURACY[weapon.weaponID]) * 0.0125f;
  if (Tuning::USEPARALLAXACCURACY) {
    weaponTypeHipMultiplier =
        std::clamp(weapon.characteristics->barrelLength / Tuning::PARALLAXCUTOFF, 1.0f, Tuning::MAXPARALLAX);
  }
  effectiveWeaponTypeHipMultiplier = weaponTypeHipMultiplier;
  accuracyStatsCalculated = true;
}

void RangeGunSetup::CalculateRate() {
  constexpr float OfSingleShots = 0.12f;  // as fast as a finger
  // Despite its name this is a time, in seconds from shot to shot: 0.12 allows about eight single
  // shots a second.
  rateOfFire = fireMode == FireModes::Semi ? OfSingleShots
                                           : Equipment::ACTIVEWEAPON->characteristics->SecondsBetweenShots();
}

void RangeGunSetup::LoadAmmunition() {
  struct Effects {
    std::string_view upgrade;
    bool penetrates = false, explodes = false, burns = false, glows = false;
  };
  constexpr std::array Table = {
      Effects{.upgrade = "Explosive", .explodes = true},
      Effects{.upgrade = "Incendiary", .burns = true},
      Effects{.upgrade = "ArmorPiercing", .penetrates = true},
      Effects{.upgrade = "Tracer", .glows = true},
      Effects{.upgrade = "ArmorPiercing_Exp", .penetrates = true, .explodes = true},
      Effects{.upgrade = "ArmorPiercing_Inc", .penetrates = true, .burns = true},
      Effects{.upgrade = "Zombie", .penetrates = true, .burns = true, .glows = true},
  };
  const auto& config = StorageManager::weaponConfig;
  // The tutorial shoots plain rounds, whatever was configured. All flags then stay as they were.
  if (TutorialFlags::AIMINGTUTORIALON || !config) return;
  const std::string upgrade = config->ammunitionUpgrade.value_or("");
  const auto found = std::ranges::find(Table, upgrade, &Effects::upgrade);
  if (found == Table.end()) return;
  // Only the plain kind loses its penetration in the shooting alley; the two mixed kinds keep
  // theirs.
  const bool isWasted = upgrade == "ArmorPiercing" && GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley;
  penetrationRounds = found->penetrates && !isWasted;
  explosiveRounds = found->explodes;
  incendiaryRounds = found->burns;
  tracerRounds = found->glows;
  if (tracerRounds) As<Tracers>()->InitTracers();
  if (penetrationRounds && !IsShotgun()) {
    // Rounded up, so any rating above zero gives at least one: 0.43 gives 5. Shotguns get none.
    extraPenetrations = Ceil(Ratings::DAMAGE[Equipment::ACTIVEWEAPON->weaponID] * 10);
  }
}

// Needs the number of pellets, which Init sets beforehand: a shotgun whose shot does 50 does 10
// with each of its five.
void RangeGunSetup::CalculateDamage() {
  const float rating = Ratings::DAMAGE[Equipment::ACTIVEWEAPON->weaponID];
  ammunitionDamage_ = Truncate(rating * Ratings::MAXDAMAGE);
  bulletDamage = static_cast<float>(ammunitionDamage_ / decalCount);
}

// ---- What it shows

void RangeGunSetup::AddMechanisms() {
  AddKick();
  if (Find("PS_Root")) {
    psManager = object->Add<SimPSManager>();
    if (Find("PE_MuzzleSuppressed")) {
      psManager->UpdateSuppressor(true);
      // This replaces the volume that a shotgun got in Init.
      rangeGunVolume = rangeSuppressorVolume;
    }
  }
  // Either part is enough, and one manager serves both.
  if (Find("Z_AmmoEjection") || Find("Z_AmmoFeed")) shellManager = object->Add<SimShellManager>();
  if (const auto cylinder = Find("Z_Cylinder")) {
    const auto cartridge = CatalogueLookups::GetShellToUse(Equipment::ACTIVEWEAPON->ejectionProperty);
    // The object is made just for what its constructor does, and is gone at the end of the line.
    CylinderProperties(cylinder, maxMagCapacity, cartridge.value_or(""));  // fills it
  }
}

// The player's arms soon catch it, and a pistol turns them along.
void RangeGunSetup::AddKick() {
  const auto kick = Gun->Add<WeaponKick>();
  kick->stiffness = 36;
  kick->shortest = 4;
}

void RangeGunSetup::ShowFireMode() {
  const auto display = Menu<RangeDisplay>();
  if (enableFireSelect) {
    // The selector works without a display too, so it is added before the display is tested.
    const auto selector = object->Add<FireSelectLogic>();
    selector->rangeMode = true;
    selector->rangeHandler = this;
  }
  if (!display) return;
  if (!enableFireSelect) return display->HideRangeFireMode();
  display->SetRangeFireModeText(fireSelectProps.GetFireModeName().value_or(""));
  display->ShowRangeFireMode();
}

// ---- Its clips

void RangeGunSetup::CacheAnimations() {
  GunAnim = Gun->Get<Animation>();
  // Read before the clips are classified, because ClassifyClip sets their speeds from these
  // values. Without a configuration the multipliers keep the values they had.
  if (const auto& config = StorageManager::weaponConfig) {
    reloadAdjust = config->reloadSpeedMultiplier;
    cockAdjust = config->actionSpeedMultiplier;
  }
  if (!GunAnim) return;
  for (const std::string& name : GunAnim->Names()) ClassifyClip(name);
}

// The first match decides, so a name with "Fire" in it is never taken for a reload. Clips that
// match nothing are left alone.
void RangeGunSetup::ClassifyClip(const std::string& name) {
  const bool isRangeReload = Contains(name, "RangeReload") || Contains(name, "ReloadRange");
  if (Contains(name, "Fire")) {
    KeepFireClip(name);
    hasFiringAnimations = true;
  } else if (Contains(name, "RangeCharge") || Contains(name, "ChargeRange")) {
    chargeAnim = name;
    SetClipSpeed(name, cockAdjust);
  } else if (Contains(name, "Reload")) {
    // Keeps one of the two sets: range reloads when the simulator's animations are off, the others
    // when they are on.
    if (isRangeReload == useSimAnimations) return;
    // The order of the names matters: a weapon that is loaded round by round plays the clips 0, 1
    // and 2 as beginning, round and end.
    animationReloading.push_back(name);
    SetClipSpeed(name, reloadAdjust);
  }
}
