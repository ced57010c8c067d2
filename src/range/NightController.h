// Switches a range between its lights and the torch on the weapon. Some events are played at night; in others
// the player shoots the lights out.
#pragma once

#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/render/Light.h"

class TorchSwapper;

class NightController {
  static inline int trigger_ = -1;

 public:
  static inline const int& nightModeTrigger =
      trigger_;  // the target with which the lights go out; -1 for none

  static bool CheckNightMode(int numberOfTargets);  // whether the event is played at night
  static void SetTorchState(bool state);
  static bool GetTorchState() { return torchState; }
  static void LightExplode();  // to be heard

  static void AddTorchObj(Ref<TorchSwapper> torchObj);
  static void AddDirLight(Ref<Light> light);
  static void AddTorchLight(Ref<Light> light);

 private:
  static void ToggleExcludedObjects(bool state);
  static void SwitchLights();

  static inline bool torchState = false;
  static inline std::vector<Ref<TorchSwapper>> torchSwappers;
  static inline std::vector<Ref<SceneObject>> excluded;  // switched off for the night
  static inline Ref<Light> currentDirLight, torchLight;
};
