/*
 * Checks how AssignPreferences turns stored numbers into the static settings of PlayerSettings.
 * The tests prepare the store or the device, call it, and then read the settings or the store.
 * Besides filling the flags it writes missing defaults back, clears waiting notifications when
 * they are unwanted, and lets the graphics device decide the default for reflections.
 */
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"
#include "state/PlayerSettings.h"
#include "support/SceneTest.h"

namespace {

using S = PlayerSettings;

class SettingsTest : public SceneTest {};

TEST_F(SettingsTest, MissingOnesGetTheirDefaultsAndAreStored) {
  S::AssignPreferences();
  const struct {
    const char* key;
    float stored;
  } rows[] = {
      {"CONTROL_STYLEJOYSTICK", 0},   {"RENDERQUALITY", 3},         {"CONTROL_INVERTY", 0},
      {"CONTROL_TYPEJOYSTICK", 0},    {"CONTROL_SNIPESLIDEON", 1},  {"NOTIFICATION_RECEIVECHALLENGES", 1},
      {"CONTROL_RIGHTHANDED", 1},     {"SIMULATOR_LIMITEDAMMO", 1}, {"SIMULATOR_LIVEFIREBACKGROUND", 1},
      {"AUDIO_DISABLE_MUSIC", 0},     {"AUDIO_DISABLE_SFX", 0},     {"ACCELEROMETER_SENSITIVITY", 0.5f},
      {"JOYSTICK_SENSITIVITY", 0.6f}, {"UNLOCK_NOTIFICATIONS", 1},  {"REFLECTION_SHADERS_ENABLED", 1},
      {"SIMULATOR_NORMALMOTION", -1},  // begins anew with every start
  };
  // A key that isn't stored reads as -1, so a default that was never written fails here. For
  // SIMULATOR_NORMALMOTION that same -1 is what is expected.
  for (const auto& row : rows) EXPECT_EQ(StoredSettings::GetFloat(row.key, -1), row.stored) << row.key;
  // Tilt control is on although its stored number is 0, as that key counts the other way round.
  EXPECT_TRUE(S::TILTCONTROL && S::SNIPESLIDE && S::USEREFLECTIONSHADERS);
}

// Some are on for 1 only, others for anything but 0.
TEST_F(SettingsTest, AStoredNumberTurnsItsSettingOnOrOff) {
  const struct {
    const char* key;
    // A reference, so that the row sees the value of the latest assignment. A copy would keep the
    // one from before the loop.
    const bool& setting;
    bool for0, for1, for2;
  } rows[] = {
      {"CONTROL_INVERTY", S::INVERTY, false, true, false},
      {"CONTROL_TYPEJOYSTICK", S::TILTCONTROL, true, false, true},
      {"CONTROL_SNIPESLIDEON", S::SNIPESLIDE, false, true, false},
      {"NOTIFICATION_RECEIVECHALLENGES", S::CHALLENGENOTIFICATIONS, false, true, false},
      {"CONTROL_RIGHTHANDED", S::RIGHTHANDED, false, true, false},
      {"SIMULATOR_LIMITEDAMMO", S::SIMULATOR_LIMITEDAMMO, false, true, true},
      {"AUDIO_DISABLE_MUSIC", S::AUDIO_DISABLE_MUSIC, false, true, true},
      {"AUDIO_DISABLE_SFX", S::AUDIO_DISABLE_SFX, false, true, true},
      {"UNLOCK_NOTIFICATIONS", S::UNLOCK_NOTIFICATIONS, false, true, false},
      {"REFLECTION_SHADERS_ENABLED", S::USEREFLECTIONSHADERS, false, true, false},
  };
  // The 2 tells the two kinds apart: it turns on what asks for anything but 0 and leaves off what
  // asks for 1. Tilt control is on for 0 and 2, so off for 1 alone.
  for (const auto& row : rows) {
    for (const auto& [stored, expected] : {std::pair(0, row.for0), {1, row.for1}, {2, row.for2}}) {
      StoredSettings::SetInt(row.key, stored);
      S::AssignPreferences();
      EXPECT_EQ(row.setting, expected) << row.key << " " << stored;
    }
  }
}

TEST_F(SettingsTest, WhoeverWantsNoNotificationsGetsNoneThatWait) {
  // Waits already when the player opts out, so the assignment has to remove it.
  Notifications::Schedule(60, {.title = "Arrived"});
  StoredSettings::SetInt("UNLOCK_NOTIFICATIONS", 0);
  S::AssignPreferences();
  EXPECT_TRUE(Notifications::Waiting().empty());
}

TEST_F(SettingsTest, AGraphicsDeviceWithoutReflectionsDoesWithoutUnlessThePlayerInsists) {
  Device::graphicsName = "Mali-400 MP";
  S::AssignPreferences();
  EXPECT_FALSE(S::USEREFLECTIONSHADERS);
  // On this device the missing setting is stored as 0 instead of 1. The fallback of -1 shows that
  // it was really written.
  EXPECT_EQ(StoredSettings::GetInt("REFLECTION_SHADERS_ENABLED", -1), 0);
  // A stored 1 outweighs the device, but the support flag still says what the device can do.
  StoredSettings::SetInt("REFLECTION_SHADERS_ENABLED", 1);
  S::AssignPreferences();
  EXPECT_TRUE(S::USEREFLECTIONSHADERS);
  EXPECT_FALSE(S::REFLECTIONSHADERSSUPPORTED);
}

}  // namespace
