// What the template of a range weapon sets.
#pragma once

#include "simulator/parts/FireSelect.h"
#include "simulator/weapon/WeaponRecords.h"
#include "state/ItemEnums.h"
#include "state/WeaponEnums.h"

struct RangeGunSettings : MagazineSounds {
  FireModes fireMode = FireModes::Semi;
  int burstLimit = 3;
  bool enableFireSelect = false;
  FireSelectProperties fireSelectProps;
  bool cycleFire = false;  // by hand after each shot: bolts and pumps

  ReloadStyle reloadStyle = ReloadStyle::Magazine;
  int maxMagCapacity = 30;
  bool useStripperClip = false;
  bool canInterruptReload = false;
  bool onEmptyReload = false;     // before it is cycled
  bool cycleAfterReload = true;   // when it was empty
  bool useSimAnimations = false;  // it reloads as in the simulator
  float actionDoubler = 2;        // on its cycling after a perfect reload

  bool useSimpleScopingMethod = true;  // it is raised to the eye
  float sightedOffset = 4.5f;          // from the eye to the middle of a scope
  float rotationReturnSpeed = 8, sightedResetSpeed = 125, turningSightedMultiplier = 0.12f;
  float enableOffsetAngle = 5;  // degrees at which a reflex sight's dot slides out of view

  int fireRandomSeed = 0;
  float rangeSuppressorVolume = 1;
  FireSoundsGroup fireSounds;
  Shared<Sound> soundSlideExtended, soundSlideReturned;
};
