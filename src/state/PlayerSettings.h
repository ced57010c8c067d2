// The player's settings, and what the device allows. A setting that is declared here is read from its stored
// key at the start; PlayerSettings::INVERTY.Choose(true) changes it and keeps it.
#pragma once

#include "state/Setting.h"

class PlayerSettings {
  using enum Stored;

  static inline bool hasLittleMemory_ = false;
  static inline bool canReflect_ = true;
  static inline bool proMode_ = false;

 public:
  static inline const bool& LOWMEMORYDEVICE = hasLittleMemory_;
  static constexpr bool DOWNGRADESHADERQUALITY = false;
  static inline const bool& REFLECTIONSHADERSSUPPORTED = canReflect_;
  static inline Setting<int> RENDERQUALITY{"RENDERQUALITY", 3};  // 1 low, 2 medium, 3 high
  static inline Setting<bool> USEREFLECTIONSHADERS{"REFLECTION_SHADERS_ENABLED", true, OnForOne};

  static inline Setting<int> CONTROLSTYLE{"CONTROL_STYLEJOYSTICK", 0, OnForOne};  // 1 thumbstick, 0 screen
  static inline Setting<bool> INVERTY{"CONTROL_INVERTY", false, OnForOne};
  static inline Setting<bool> TILTCONTROL{"CONTROL_TYPEJOYSTICK", true, OnUnlessOne};
  static inline Setting<bool> SNIPESLIDE{"CONTROL_SNIPESLIDEON", true, OnForOne};
  static inline Setting<bool> RIGHTHANDED{"CONTROL_RIGHTHANDED", true, OnForOne};
  static inline Setting<float> ACCELEROMETER_SENSITIVITY{"ACCELEROMETER_SENSITIVITY", 0.5f};
  static inline Setting<float> JOYSTICK_SENSITIVITY{"JOYSTICK_SENSITIVITY", 0.6f};
  static inline const bool& PRO_MODE_RANGE = proMode_;  // no information over the range, until the game ends

  static inline Setting<bool> SIMULATOR_LIMITEDAMMO{"SIMULATOR_LIMITEDAMMO", true, OnUnlessZero};
  static inline Setting<int> SIMULATOR_LIVEFIREBACKGROUND{"SIMULATOR_LIVEFIREBACKGROUND", 1, OnUnlessZero};
  static inline Setting<bool> SIMULATOR_NORMALMOTION{"SIMULATOR_NORMALMOTION", true, NeverRead};

  static inline Setting<bool> AUDIO_DISABLE_MUSIC{"AUDIO_DISABLE_MUSIC", false, OnUnlessZero};
  static inline Setting<bool> AUDIO_DISABLE_SFX{"AUDIO_DISABLE_SFX", false, OnUnlessZero};
  static inline Setting<bool> CHALLENGENOTIFICATIONS{"NOTIFICATION_RECEIVECHALLENGES", true, OnForOne};
  static inline Setting<bool> UNLOCK_NOTIFICATIONS{"UNLOCK_NOTIFICATIONS", true, OnForOne};

  static void DetectWeakDevice();  // before the settings are read

  // Reads every stored setting, writing the default of each that is missing.
  static void AssignPreferences();

  static void SetProMode(bool isOn);

  static void ForgetPlayer();  // what is stored stays, and holds again from the next start on
};
