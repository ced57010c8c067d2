// The player's settings and the quality that the device allows. Each setting is read from its stored key at
// the start; whoever changes one afterwards writes both.
#pragma once

class PlayerSettings {
 public:
  static inline int RENDERQUALITY = 3;  // 1 low, 2 medium, 3 high
  static inline bool LOWMEMORYDEVICE = false;
  static inline bool DOWNGRADESHADERQUALITY = false;
  static inline bool REFLECTIONSHADERSSUPPORTED = true;
  static inline bool USEREFLECTIONSHADERS = true;

  static inline int CONTROLSTYLE = 0;  // 1 thumbstick, 0 screen
  static inline bool INVERTY = false;
  static inline bool TILTCONTROL = false;
  static inline bool SNIPESLIDE = false;
  static inline bool CHALLENGENOTIFICATIONS = true;
  static inline bool RIGHTHANDED = true;
  static inline bool SIMULATOR_LIMITEDAMMO = true;
  static inline int SIMULATOR_LIVEFIREBACKGROUND = 1;
  static inline bool SIMULATOR_NORMALMOTION = true;
  static inline bool AUDIO_DISABLE_MUSIC = false;
  static inline bool AUDIO_DISABLE_SFX = false;
  static inline float ACCELEROMETER_SENSITIVITY = 0.5f;
  static inline float JOYSTICK_SENSITIVITY = 0.6f;
  static inline bool UNLOCK_NOTIFICATIONS = true;
  static inline bool PRO_MODE_RANGE = false;  // no information over the range

  // Reads every stored setting, writing the default of each that is missing.
  static void AssignPreferences();
};
