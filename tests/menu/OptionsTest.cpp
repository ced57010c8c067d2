/*
 * Operates the option screens by taps and drags and checks that the settings, the buttons and the
 * devices behind them agree. The longest test changes everything in one run of the program and
 * looks for it in a second; ChangeAll leaves the list of chosen buttons in StoredSettings, from
 * which ExpectChanged reads it. The others cover what depends on the device and what changes
 * during a run.
 */
#include <map>
#include <sstream>

#include "device/AudioHandler.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Quality.h"
#include "game/MenuInterface.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"

namespace {

// These are joined to full paths, so each screen ends with a slash: Controls + Choices +
// "YAxis_Inverted" gives UI-Master/OptionsUI/OUI_ToggleHolder/OUI_Btn_YAxis_Inverted. The screens'
// texts also serve as keys in StoredSettings.
const std::string Controls = "UI-Master/OptionsUI/", Sound = "UI-Master/AudioOptionsUI/",
                  Messages = "UI-Master/NotificationOptionsUI/", Choices = "OUI_ToggleHolder/OUI_Btn_";

class OptionsTest : public GameTest {
 protected:
  // Usable only once StartGame has made the menu.
  static MenuInterface& Menu() { return *MenuInterface::selfReference; }

  static void Drag(const std::string& path, Vector2 way) {
    Finger finger;
    finger.Drag(path, way);
    while (finger.IsBusy()) Frames();
  }

  // By a new player, who is asked for a name first.
  static void StartAndOpenOptions() {
    StartGame();
    Frames(60);
    Tap("LoginViaEmailUsername/Button_Back");
    OpenOptions();
  }
  static void OpenOptions() { Tap("LandingPanel/BtnStandOpt/Button_Options"); }
  static void OpenSound() { Tap(Controls + "Tab AudioOptionsUI"); }
  static void OpenMessages() { Tap(Controls + "Tab NotificationOptionsUI"); }

  static bool IsSelected(const std::string& path) {
    // Paths are handled without the leading slash that ChangeAll cuts off, so it is put back here.
    return Find("/" + path)->Get<RadioButton>()->IsSelected();
  }

  // Chooses something else for every setting that the open screen shows, and notes it for the next run.
  static void ChangeAll(const std::string& screen) {
    std::map<int, std::string> others;  // by the group of a setting's buttons
    for (const auto& button : Find("/" + screen.substr(0, screen.size() - 1))->GetAllBelow<RadioButton>(false)) {
      // All choices are collected before the first tap, because a tap changes what is selected. A
      // later button of the same group replaces an earlier one, so a group of three still gives
      // one choice.
      if (!button->IsSelected()) others[button->group] = button->object->PathName().substr(1);
    }
    std::string chosen;
    for (const auto& [group, path] : others) {
      Tap(path);
      EXPECT_TRUE(IsSelected(path)) << path;
      // The space separates the paths when ExpectChanged reads them back, so no path may contain
      // one.
      chosen += path + ' ';
    }
    StoredSettings::SetText(screen, chosen);
  }
  static void ExpectChanged(const std::string& screen) {
    std::istringstream chosen(StoredSettings::GetText(screen));
    int count = 0;
    for (std::string path; chosen >> path; ++count) {
      // The one choice that isn't expected to outlast a restart.
      const bool lasts = !path.ends_with("ProMode_On");
      EXPECT_EQ(IsSelected(path), lasts) << path;
    }
    // Without this an empty list would pass, as the loop above would check nothing.
    EXPECT_GE(count, 2) << screen;
  }
};

TEST_F(OptionsTest, WhatThePlayerChangesHoldsAfterARestart) {
  const auto expectDraggedSliders = [] {
    EXPECT_GT(Menu().ouiSlider->GetValue(), 0.6f);
    EXPECT_LT(Menu().ouiJoySlider->GetValue(), 0.5f);
  };
  // Needed before the start: without a sensor there is no OUI_Accel_Slider to drag, as the next
  // test shows.
  Device::hasMotionSensor = true;
  Program([&] {
    StartAndOpenOptions();
    ChangeAll(Controls);
    Drag(Controls + "OUI_Accel_Slider", {100, 0});
    Drag(Controls + "OUI_Joystick_Slider", {-100, 0});
    expectDraggedSliders();
    OpenSound();
    EXPECT_TRUE(AudioHandler::BGMAudioSource->IsPlaying());
    ChangeAll(Sound);
    EXPECT_FALSE(AudioHandler::BGMAudioSource->IsPlaying()) << "at once";
    Tap(Sound + "Tab NotificationOptionsUI");
    ChangeAll(Messages);
    EXPECT_TRUE(Quality::present.shadows && !Quality::present.smoothing);
  });

  Program([&] {
    StartGame();
    // The settings are checked before any option screen is opened, so they must have been loaded
    // at the start and not set by the screens.
    EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 1);
    EXPECT_FALSE(PlayerSettings::TILTCONTROL || PlayerSettings::SNIPESLIDE || PlayerSettings::RIGHTHANDED ||
                 PlayerSettings::USEREFLECTIONSHADERS);
    EXPECT_TRUE(PlayerSettings::INVERTY && PlayerSettings::AUDIO_DISABLE_SFX &&
                PlayerSettings::AUDIO_DISABLE_MUSIC);
    EXPECT_EQ(PlayerSettings::RENDERQUALITY, 2);
    // The saved quality must be in force too, with the same effects as right after it was chosen
    // in the first run.
    EXPECT_TRUE(Quality::present.shadows && !Quality::present.smoothing);
    OpenOptions();
    ExpectChanged(Controls);
    expectDraggedSliders();
    OpenMessages();
    ExpectChanged(Messages);
    Tap(Messages + "Tab AudioOptionsUI");
    ExpectChanged(Sound);
  });
}

TEST_F(OptionsTest, TiltIsOfferedOnlyWhereThereIsAMotionSensor) {
  StartAndOpenOptions();
  for (const std::string choice : {"Type_Tilt", "Type_Joystick"})
    EXPECT_FALSE(Find("/" + Controls + Choices + choice));
  EXPECT_FALSE(Find("/" + Controls + "OUI_Accel_Slider"));
  EXPECT_TRUE(Find("/" + Controls + "OUI_Joystick_Slider"));
}

TEST_F(OptionsTest, TheButtonsOfDeliveriesShowWhetherTheyAreAnnounced) {
  StartAndOpenOptions();
  OpenMessages();
  // Something has to be waiting, or the empty list after switching off would prove nothing.
  Notifications::Schedule(600, {});
  const std::string on = Messages + Choices + "UnlockNots_On", off = Messages + Choices + "UnlockNots_Off";
  // The setting is on already, and tapping its button must leave it on instead of toggling it.
  Tap(on);
  EXPECT_TRUE(PlayerSettings::UNLOCK_NOTIFICATIONS && IsSelected(on)) << "as before";
  Tap(off);
  EXPECT_FALSE(PlayerSettings::UNLOCK_NOTIFICATIONS || IsSelected(on));
  EXPECT_TRUE(IsSelected(off));
  EXPECT_TRUE(Notifications::Waiting().empty());
  // Whatever else changes the setting, the buttons follow.
  Menu().ToggleAmmoUnlockNotifications();
  EXPECT_TRUE(PlayerSettings::UNLOCK_NOTIFICATIONS && IsSelected(on));
  EXPECT_FALSE(IsSelected(off));
}

TEST_F(OptionsTest, AnAxisChangedDuringARunCountsAtOnce) {
  StartAndOpenOptions();
  Tap(Controls + Choices + "YAxis_Inverted");
  EXPECT_TRUE(PlayerSettings::INVERTY);
  Menu().panelManager->BringIn("RangeUI-Options");
  Frames(30);
  Tap("UI-Master/RangeUI-Options/ROUI_ToggleHolder_Axis/ROUI_Btn_YAxis_Standard");
  EXPECT_FALSE(PlayerSettings::INVERTY);
  // An inverted axis takes effect within the run, unlike the way of aiming in the next test.
  EXPECT_FALSE(Menu().optionsRequireSave) << "or the player would be asked to start again";
}

TEST_F(OptionsTest, WhoAimsInAnotherWayIsAskedToStartTheRangeAgain) {
  StartAndOpenOptions();
  Menu().LoadRangeOptions();
  Frames(30);
  const std::string style = "UI-Master/RangeUI-Options/ROUI_ToggleHolder_Style/ROUI_Btn_Style_";
  // The test works from whichever style the player starts with: the button of the present one is
  // tapped first, then the other. With style 1 that means Joystick, then Screen.
  const bool isStick = PlayerSettings::CONTROLSTYLE == 1;
  Tap(style + (isStick ? "Joystick" : "Screen"));
  EXPECT_FALSE(Menu().optionsRequireSave) << "nothing was changed";
  Tap(style + (isStick ? "Screen" : "Joystick"));
  EXPECT_TRUE(Menu().optionsRequireSave);
  // The tap only marks that a new start is needed; the setting itself keeps its old value.
  EXPECT_EQ(PlayerSettings::CONTROLSTYLE == 1, isStick) << "until then";
}

TEST_F(OptionsTest, ReflectionsCanBeSwitchedOnWhereTheyAreNotAdvised) {
  Device::graphicsName = "Mali-400 MP";
  StartAndOpenOptions();
  OpenSound();
  // Both have to be false: the reflections are off, and the warning is visible.
  EXPECT_FALSE(PlayerSettings::USEREFLECTIONSHADERS || Menu().reflectionWarning->IsHidden());
  Tap(Sound + "ReflectionGroup/" + Choices + "Reflection_On");
  EXPECT_TRUE(PlayerSettings::USEREFLECTIONSHADERS);
}

}  // namespace
