// The mechanical state of the weapon in the player's hands, which all its parts read and change.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "simulator/parts/FireSelect.h"
#include "simulator/weapon/FiringClips.h"
#include "simulator/weapon/WeaponRecords.h"

class AmmoBeltHelper;
class CylinderLogic;
class HeldTrigger;
class LogicLidAccessMagazine;
class LogicMagazine;
class LogicSlidingTrigger;
class LogicVerticalIronSights;
class SimManager;
class SimPSManager;
class SimShellManager;
struct CylinderProperties;

class WeaponState : public Component, public FiringClips, public MagazineSounds {
 protected:
  static inline Ref<SceneObject> model_;

 public:
  static inline const Ref<SceneObject>& WEAPON = model_;  // the model's root, which plays all its clips

  int magazineCapacity = 0;         // of the magazine that is in the weapon
  int defaultMagazineCapacity = 0;  // of the weapon's own
  int ammoCurrent = 0;
  bool useUnlimitedAmmo = false;
  int initialShotsFired = 0;  // in the weapon's life, when this visit began
  int shotsFired = 0;         // since then
  int reloadsPerformed = 0;
  float timeBegan = 0;  // game time

  ReceiverProperties receiverProperties;
  SlideSpecific slideClass;
  HammerSpecific hammerClass;
  SafetyProperties safetyProperties;
  ReloadProperties reloadProperties;
  FireSoundsGroup fireSounds;
  FireSelectProperties fireSelectProps;
  std::vector<TutorialStep> tutorialSteps;
  std::shared_ptr<CylinderProperties> cylinderProperties;  // of revolvers

  Ref<CylinderLogic> cylinderLogic;
  Ref<HeldTrigger> trigger;
  Ref<SimShellManager> shellManager;
  Ref<SimManager> controller_simManager;
  Ref<LogicMagazine> controller_magazine;
  Ref<SimPSManager> controllerPS;
  Ref<LogicVerticalIronSights> controller_VerticalIronSights;
  Ref<LogicSlidingTrigger> controller_SlidingTrigger;
  Ref<LogicLidAccessMagazine> controller_Lid;
  Ref<AmmoBeltHelper> controller_AmmoBelt;

  bool weaponIsSuppressed = false;
  bool weaponIsOpen = false;  // for the magazine; it doesn't fire then
  bool isStabilised = false;
  int stabilisersActive = 0;
  bool isFiring = false;              // a pull of the trigger is being served
  bool weaponManagerIsSetup = false;  // all parts were found
  float hammerFireSoundDelay = 0;

  // What the model can show.
  bool hasMovingBarrel = false;
  Ref<SceneObject> barrelTransform, barrelResetTransform;
  std::vector<std::string> animationReloading;
  std::string animationStripLoad, animationFeedBack, animationFeedForward, animationCharge,
      animationChargeLocked, animationMagEject, animationMagTilt, animationMagDetach, animationSimCharge,
      animationLidOpen, animationLidClose;

  Shared<Sound> magazineAutoEject;  // a clip that leaves by itself after the last round

  Ref<SceneObject> tutorialSlide;  // shown while a lesson draws the slide
  Ref<SceneObject> standardSlide;
};
