// How the player aims: each choice counts at once, and at the next start of the game.
#pragma once

#include "engine/platform/StoredSettings.h"
#include "state/PlayerSettings.h"

inline void SetTiltAiming(bool isOn) {
  PlayerSettings::TILTCONTROL = isOn;
  StoredSettings::SetInt("CONTROL_TYPEJOYSTICK", isOn ? 0 : 1);
}

inline void SetBreathSlider(bool isOn) {
  PlayerSettings::SNIPESLIDE = isOn;
  StoredSettings::SetInt("CONTROL_SNIPESLIDEON", isOn ? 1 : 0);
}

inline void SetJoystickStyle(bool isOn) {
  PlayerSettings::CONTROLSTYLE = isOn ? 1 : 0;
  StoredSettings::SetInt("CONTROL_STYLEJOYSTICK", isOn ? 1 : 0);
}
