// The range being played, as everybody reaches it, with the counters of the present run.
#pragma once

#include <string>

#include "engine/object/Ref.h"
#include "engine/object/Shared.h"
#include "state/BrassmoorEnums.h"

class FirstPersonControls;
class RangeGunHandler;
class SceneObject;
class SpawnedRangeHandler;
struct RangeResult;

class RangeRunState {
 public:
  static inline Ref<SpawnedRangeHandler> CURRENTRANGEHANDLER;
  static inline Ref<RangeGunHandler> CURRENTGUNHANDLER;
  static inline std::string CURRENTRANGE;
  static inline ControlType CURRENTCONTROLTYPE = ControlType::GunSelection;
  static inline Ref<FirstPersonControls> CURRENTTHUMBSTICKCONTROLS;
  static inline Ref<SceneObject> CURRENTRANGEGUN;
  static inline float CURRENTRANGEFOV = 0;  // degrees
  static inline int CURRENTGAMEID = 0;
  static inline Shared<RangeResult> LASTRANGERESULT;
  static inline bool CONTROLSENABLED = false, CONTROLSLOCK = false;

  static inline int RANGETARGETSHIT = 0, RANGETARGETSDROPPED = 0, RANGEDESTRUCTIBLESHIT = 0;
  static inline int magnificationLevel = 0;   // zoom step of the scope
  static inline float swayTracker = 0;        // amplitude last published by the weapon sway
  static inline float amplifyMultiplier = 1;  // on the weapon sway
  static inline int replaysViewed = 0;        // since the start
};
