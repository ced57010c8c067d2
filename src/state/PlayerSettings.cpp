/*
 * Turns what the device reports into suggested defaults, then loads the stored settings over them.
 * DetectWeakDevice has to run before AssignPreferences, because loading writes a value under a
 * missing key and a later suggestion then changes nothing.
 */
#include "state/PlayerSettings.h"

#include <algorithm>
#include <cstdlib>

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"

namespace {

constexpr int LittleMemory = 600;  // megabytes

}  // namespace

void PlayerSettings::DetectWeakDevice() {
  const int memory = std::abs(Device::memory);
  if (memory < LittleMemory) hasLittleMemory_ = true;
  // With 512 MB and four processors the low-memory flag is set and quality 1 suggested; with 1024
  // MB and one processor only the quality is suggested. A stored quality wins over both.
  if (memory < LittleMemory || Device::processors <= 1) RENDERQUALITY.Suggest(1);
  Log::Info("Device Hardware Detection - Processor Count: {}", Device::processors);
  Log::Info("Device Hardware Detection - Available RAM: {}", memory);
}

void PlayerSettings::AssignPreferences() {
  if (Contains(Device::graphicsName, "Mali-400")) {
    Log::Warning(" Mali 400 detected, advanced shading not properly supported");
    canReflect_ = false;
    USEREFLECTIONSHADERS.Suggest(false);
  }
  for (AnySetting* const setting : AnySetting::All()) setting->Load();
  if (!UNLOCK_NOTIFICATIONS) Notifications::CancelAll();
}

void PlayerSettings::SetProMode(bool isOn) { proMode_ = isOn; }

void PlayerSettings::ForgetPlayer() {
  // Settings are compared by address, so one that should outlast the player has to be listed here.
  const AnySetting* const lasting[] = {&RENDERQUALITY, &USEREFLECTIONSHADERS, &TILTCONTROL, &SNIPESLIDE,
                                       &CHALLENGENOTIFICATIONS};
  for (AnySetting* const setting : AnySetting::All()) {
    if (std::ranges::find(lasting, setting) == std::end(lasting)) setting->Reset();
  }
  proMode_ = false;
}
