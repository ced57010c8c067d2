#include "state/PlayerSettings.h"

#include <cstdlib>
#include <string>

#include "engine/Log.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"

namespace {

constexpr int LittleMemory = 600;  // megabytes

}  // namespace

void PlayerSettings::DetectWeakDevice() {
  const int memory = std::abs(Device::memory);
  if (memory < LittleMemory) hasLittleMemory_ = true;
  if (memory < LittleMemory || Device::processors <= 1) RENDERQUALITY.Suggest(1);
  Log::Info("Device Hardware Detection - Processor Count: {}", Device::processors);
  Log::Info("Device Hardware Detection - Available RAM: {}", memory);
}

void PlayerSettings::AssignPreferences() {
  if (Device::graphicsName.find("Mali-400") != std::string::npos) {
    Log::Warning(" Mali 400 detected, advanced shading not properly supported");
    canReflect_ = false;
    USEREFLECTIONSHADERS.Suggest(false);
  }
  for (Setting<bool>* setting :
       {&USEREFLECTIONSHADERS, &INVERTY, &TILTCONTROL, &SNIPESLIDE, &RIGHTHANDED, &SIMULATOR_LIMITEDAMMO,
        &AUDIO_DISABLE_MUSIC, &AUDIO_DISABLE_SFX, &CHALLENGENOTIFICATIONS, &UNLOCK_NOTIFICATIONS}) {
    setting->Load();
  }
  for (Setting<int>* setting : {&RENDERQUALITY, &CONTROLSTYLE, &SIMULATOR_LIVEFIREBACKGROUND})
    setting->Load();
  for (Setting<float>* setting : {&ACCELEROMETER_SENSITIVITY, &JOYSTICK_SENSITIVITY}) setting->Load();
  if (!UNLOCK_NOTIFICATIONS) Notifications::CancelAll();
}

void PlayerSettings::SetProMode(bool isOn) { proMode_ = isOn; }

void PlayerSettings::ForgetPlayer() {
  for (Setting<bool>* setting : {&INVERTY, &RIGHTHANDED, &SIMULATOR_LIMITEDAMMO, &SIMULATOR_NORMALMOTION,
                                 &AUDIO_DISABLE_MUSIC, &AUDIO_DISABLE_SFX, &UNLOCK_NOTIFICATIONS}) {
    setting->Reset();
  }
  for (Setting<int>* setting : {&CONTROLSTYLE, &SIMULATOR_LIVEFIREBACKGROUND}) setting->Reset();
  for (Setting<float>* setting : {&ACCELEROMETER_SENSITIVITY, &JOYSTICK_SENSITIVITY}) setting->Reset();
  proMode_ = false;
}
