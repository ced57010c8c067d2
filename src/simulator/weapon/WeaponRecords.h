// What a weapon's mechanical parts know of each other. SimWeaponManager holds one of each; a change made by
// one part is seen by all others at once.
#pragma once

#include <string>
#include <vector>

#include "engine/audio/Sound.h"
#include "engine/object/Ref.h"
#include "engine/object/Shared.h"
#include "state/ItemEnums.h"
#include "state/WeaponEnums.h"

class GunSimReceiverLogic;
class LogicHammer;
class LogicSafety;
class LogicSlide;

struct MagazineSounds {
  Shared<Sound> soundMagOut, soundMagIn, soundMagBump, soundLidOpen, soundLidClose;

  const Shared<Sound>& SoundOf(MagazineSound moment) const {
    switch (moment) {
      case MagazineSound::MagIn:
        return soundMagIn;
      case MagazineSound::MagOut:
        return soundMagOut;
      case MagazineSound::MagBump:
        return soundMagBump;
      case MagazineSound::LidOpen:
        return soundLidOpen;
      case MagazineSound::LidClose:
        break;
    }
    return soundLidClose;
  }
};

// How the weapon fires, and what is in its chamber.
struct ReceiverProperties {
  ReceiverType receiverType = ReceiverType::None;
  FireModes fireMode = FireModes::Full;
  ChamberState chamberState = ChamberState::Empty;
  int burstLimit = 0;      // shots for each pull of the trigger in Burst mode
  bool isFeeding = false;  // a round has left the magazine and is on its way
  bool roundFed = false;   // it has reached the chamber
  Ref<GunSimReceiverLogic> logicController;
  bool ejectsMagazineOnLastRound = false;
};

// The slide, bolt, pump or charging handle.
struct SlideSpecific {
  SlidePosition position = SlidePosition::Returned;
  bool lockOnExtension = false;  // it stays back after a full pull
  bool springs = true;           // it returns by itself when let go ...
  bool canSpring = true;         // ... and may do so now
  Ref<LogicSlide> logicController;
  Shared<Sound> leverToggleSound, soundExtended, soundReturned, soundLocked;
  HingeState leverState = HingeState::Down;  // of the bolt's lever: Up frees the bolt
  bool canSlide = false;
  bool slideLocked = false;  // held open
  bool locked = false;       // by the safety or the fire selector
  bool boltCycled = false;   // it went fully back during the present stroke
  bool releaseEngaged = false;
  float swipeResistance = 0.05f;
  bool lerpAnimation = false;                  // shown by the charge clip at the dragged place
  float leverAngleMultiplier = 300;            // degrees for each unit that the finger travels
  bool cycleFromSwipe = false;                 // a swipe alone cycles it
  Direction hingeDirection = Direction::None;  // to which a charging handle folds out
};

struct HammerSpecific {
  bool doubleAction = false;  // the trigger cocks it
  bool canHalfCock = false;
  Shared<Sound> cockSound;
  HingeState hammerState = HingeState::Up;  // Down is cocked, Moving between, or half cocked
  bool locked = false;
  bool disengaged = false;  // from the trigger
  Ref<LogicHammer> logicController;
};

// What one position of the safety does.
struct SafetyFunctions {
  bool engagesSafety = true;
  bool decocks = false;
  bool locksSlide = false;
  bool locksHammer = false;
  bool disengagesHammer = false;
};

struct SafetyProperties {
  Shared<Sound> toggleSound;
  bool safetyEngaged = false;
  Ref<LogicSafety> logicController;
  std::vector<SafetyFunctions> safetyStates;                  // in the order of the lever's positions
  SlidePosition requiredSlidePosition = SlidePosition::Void;  // Void for any
};

struct ReloadProperties {
  MagazineType magazineType = MagazineType::Generic;
  Direction ejectDirection = Direction::Down;  // that opens a hinged magazine ...
  Direction resetDirection = Direction::Up;    // ... and closes it
  bool angleDropTowardThreshold = false;       // it leaves along its own slant
};

struct FireSoundsGroup {
  Shared<Sound> fire, emptyFireSound, suppressed;
  float pitchVariation = 0;  // to each side of 1
  Shared<Sound> empty;       // the dry click
};

// One lesson of handling this weapon, and when it is the right next thing to do.
struct TutorialStep {
  std::string stepText = "";
  TutorialStepType stepType = TutorialStepType::Slide;
  bool requiresAmmo = true;
  bool requiresAntiAmmo = false;
  bool requiresChamberState = false;
  std::vector<ChamberState> requiredChamberStates = {};
  bool requiresSlideState = false;
  std::vector<SlidePosition> requiredSlideStates = {};
  bool requiresHammerState = false;
  std::vector<HingeState> requiredHammerStates = {};
  bool requireRelease = false;      // the slide release is up
  bool requireAntiRelease = false;  // it is down
  bool requiresLeverState = false;  // of the bolt's handle
  std::vector<HingeState> requiredLeverStates = {};
  bool requireOpen = false;  // for cartridges, or for the magazine
  bool requireShut = false;
  bool requireNotFireTap = false;
};
