#include "state/PlayerSettings.h"

#include <string_view>

#include "engine/Log.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"

namespace {

int ReadOrWrite(std::string_view key, int otherwise) {
  if (!StoredSettings::Has(key)) StoredSettings::SetInt(key, otherwise);
  return StoredSettings::GetInt(key, otherwise);
}

float ReadOrWrite(std::string_view key, float otherwise) {
  if (!StoredSettings::Has(key)) StoredSettings::SetFloat(key, otherwise);
  return StoredSettings::GetFloat(key, otherwise);
}

}  // namespace

// Some settings are on for a stored 1 only, others for anything but 0.
void PlayerSettings::AssignPreferences() {
  CONTROLSTYLE = ReadOrWrite("CONTROL_STYLEJOYSTICK", 0) == 1 ? 1 : 0;
  RENDERQUALITY = ReadOrWrite("RENDERQUALITY", RENDERQUALITY);
  INVERTY = ReadOrWrite("CONTROL_INVERTY", 0) == 1;
  TILTCONTROL = ReadOrWrite("CONTROL_TYPEJOYSTICK", 0) != 1;
  SNIPESLIDE = ReadOrWrite("CONTROL_SNIPESLIDEON", 1) == 1;
  CHALLENGENOTIFICATIONS = ReadOrWrite("NOTIFICATION_RECEIVECHALLENGES", 1) == 1;
  RIGHTHANDED = ReadOrWrite("CONTROL_RIGHTHANDED", 1) == 1;
  SIMULATOR_LIMITEDAMMO = ReadOrWrite("SIMULATOR_LIMITEDAMMO", 1) != 0;
  SIMULATOR_LIVEFIREBACKGROUND = ReadOrWrite("SIMULATOR_LIVEFIREBACKGROUND", 1) != 0 ? 1 : 0;
  AUDIO_DISABLE_MUSIC = ReadOrWrite("AUDIO_DISABLE_MUSIC", 0) != 0;
  AUDIO_DISABLE_SFX = ReadOrWrite("AUDIO_DISABLE_SFX", 0) != 0;
  ACCELEROMETER_SENSITIVITY = ReadOrWrite("ACCELEROMETER_SENSITIVITY", 0.5f);
  JOYSTICK_SENSITIVITY = ReadOrWrite("JOYSTICK_SENSITIVITY", 0.6f);
  UNLOCK_NOTIFICATIONS = ReadOrWrite("UNLOCK_NOTIFICATIONS", 1) == 1;
  if (!UNLOCK_NOTIFICATIONS) Notifications::CancelAll();

  if (Device::graphicsName.find("Mali-400") != std::string::npos) {
    Log::Warning(" Mali 400 detected, advanced shading not properly supported");
    REFLECTIONSHADERSSUPPORTED = false;
  }
  USEREFLECTIONSHADERS = ReadOrWrite("REFLECTION_SHADERS_ENABLED", REFLECTIONSHADERSSUPPORTED ? 1 : 0) == 1;
}
