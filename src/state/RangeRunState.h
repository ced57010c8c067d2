// The range being played, as everybody reaches it, and the counters of its present run.
#pragma once

#include <string>

#include "engine/object/Ref.h"
#include "engine/object/Shared.h"
#include "state/ScreenEnums.h"

class FirstPersonControls;
class RangeGunState;
class SceneObject;
class RangeState;
struct RangeResult;

// Starts anew with each run.
struct RangeCounters {
  int RANGETARGETSHIT = 0;        // shot down
  int RANGETARGETSDROPPED = 0;    // gone down, shot or timed out
  int RANGEDESTRUCTIBLESHIT = 0;  // things that break
};

class RangeRunState {
 public:
  static inline RangeCounters counters;

  static inline Ref<RangeState> CURRENTRANGEHANDLER;
  static inline Ref<RangeGunState> CURRENTGUNHANDLER;
  static inline std::string CURRENTRANGE;
  static inline ControlType CURRENTCONTROLTYPE = ControlType::GunSelection;
  static inline Ref<FirstPersonControls> CURRENTTHUMBSTICKCONTROLS;
  static inline Ref<SceneObject> CURRENTRANGEGUN;
  static inline float CURRENTRANGEFOV = 0;  // degrees
  static inline int CURRENTGAMEID = 0;
  static inline Shared<RangeResult> LASTRANGERESULT;
  static inline bool CONTROLSENABLED = false, CONTROLSLOCK = false;

  static inline int magnificationLevel = 0;   // of the scope before the eye; 0 without one
  static inline float swayTracker = 0;        // amplitude last published by the weapon sway
  static inline float amplifyMultiplier = 1;  // on the weapon sway
};
