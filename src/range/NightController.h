// Switches a range between its lights and the torch on the weapon.
#pragma once

#include <vector>

#include "engine/object/Ref.h"

class Light;
class TorchSwapper;

class NightController {
 public:
  static inline int nightModeTrigger = -1;  // the target with which the lights go out; -1 for none

  static bool CheckNightMode(int numberOfTargets);  // whether the event is played at night
  static void SetTorchState(bool state);
  static bool GetTorchState() { return torchState; }
  static void LightExplode();  // to be heard

 private:
  static inline bool torchState = false;
};
