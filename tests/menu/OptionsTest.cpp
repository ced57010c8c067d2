#include "device/AudioHandler.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"
#include "engine/render/Quality.h"
#include "game/MenuInterface.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"

namespace {

const std::string Controls = "UI-Master/OptionsUI/", Sound = "UI-Master/AudioOptionsUI/",
                  Messages = "UI-Master/NotificationOptionsUI/", Choices = "OUI_ToggleHolder/OUI_Btn_";

class OptionsTest : public GameTest {
 protected:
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
    return Find("/" + path)->Get<RadioButton>()->IsSelected();
  }
};

TEST_F(OptionsTest, WhatThePlayerChangesHoldsAfterARestart) {
  const std::vector<std::string> controls = {"Type_ControlJoy", "Type_Joystick", "Slide_Off",
                                             "YAxis_Inverted"};
  const std::vector<std::string> sound = {Choices + "SFX_Off", Choices + "Music_Off",
                                          "GraphicsSliderGroup/OUI_Btn_Graphics_Med",
                                          "ReflectionGroup/" + Choices + "Reflection_Off"};
  const std::vector<std::string> messages = {"Handed_Left", "UnlockNots_Off"};
  const auto expectDraggedSliders = [] {
    EXPECT_GT(Menu().ouiSlider->GetValue(), 0.6f);
    EXPECT_LT(Menu().ouiJoySlider->GetValue(), 0.5f);
  };
  Device::hasMotionSensor = true;
  Program([&] {
    StartAndOpenOptions();
    for (const std::string& choice : controls) Tap(Controls + Choices + choice);
    Tap(Controls + Choices + "ProMode_On");
    Drag(Controls + "OUI_Accel_Slider", {100, 0});
    Drag(Controls + "OUI_Joystick_Slider", {-100, 0});
    expectDraggedSliders();
    OpenSound();
    EXPECT_TRUE(AudioHandler::BGMAudioSource->IsPlaying());
    for (const std::string& choice : sound) Tap(Sound + choice);
    EXPECT_FALSE(AudioHandler::BGMAudioSource->IsPlaying()) << "at once";
    Tap(Sound + "Tab NotificationOptionsUI");
    for (const std::string& choice : messages) Tap(Messages + Choices + choice);
    EXPECT_TRUE(Quality::present.shadows && !Quality::present.smoothing);
  });

  Program([&] {
    StartGame();
    EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 1);
    EXPECT_FALSE(PlayerSettings::TILTCONTROL || PlayerSettings::SNIPESLIDE || PlayerSettings::RIGHTHANDED ||
                 PlayerSettings::USEREFLECTIONSHADERS);
    EXPECT_TRUE(PlayerSettings::INVERTY && PlayerSettings::AUDIO_DISABLE_SFX &&
                PlayerSettings::AUDIO_DISABLE_MUSIC);
    EXPECT_EQ(PlayerSettings::RENDERQUALITY, 2);
    EXPECT_TRUE(Quality::present.shadows && !Quality::present.smoothing);
    OpenOptions();
    for (const std::string& choice : controls) EXPECT_TRUE(IsSelected(Controls + Choices + choice)) << choice;
    expectDraggedSliders();
    OpenMessages();
    for (const std::string& choice : messages) EXPECT_TRUE(IsSelected(Messages + Choices + choice)) << choice;
    Tap(Messages + "Tab AudioOptionsUI");
    for (const std::string& choice : sound) EXPECT_TRUE(IsSelected(Sound + choice)) << choice;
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
  Notifications::Schedule(600, {});
  const std::string on = Messages + Choices + "UnlockNots_On", off = Messages + Choices + "UnlockNots_Off";
  EXPECT_TRUE(PlayerSettings::UNLOCK_NOTIFICATIONS && IsSelected(on));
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
  EXPECT_FALSE(Menu().optionsRequireSave) << "or the player would be asked to start again";
}

TEST_F(OptionsTest, WhoGoesBackToHisWayToAimIsNotAskedToStartTheRangeAgain) {
  StartAndOpenOptions();
  Menu().LoadRangeOptions();
  Frames(30);
  const std::string style = "UI-Master/RangeUI-Options/ROUI_ToggleHolder_Style/ROUI_Btn_Style_";
  const bool isStick = PlayerSettings::CONTROLSTYLE == 1;
  Tap(style + (isStick ? "Screen" : "Joystick"));
  EXPECT_TRUE(Menu().optionsRequireSave);
  Tap(style + (isStick ? "Joystick" : "Screen"));
  EXPECT_FALSE(Menu().optionsRequireSave);
}

TEST_F(OptionsTest, ReflectionsCanBeSwitchedOnWhereTheyAreNotAdvised) {
  Device::graphicsName = "Mali-400 MP";
  StartAndOpenOptions();
  OpenSound();
  EXPECT_FALSE(PlayerSettings::USEREFLECTIONSHADERS || Menu().reflectionWarning->IsHidden());
  Tap(Sound + "ReflectionGroup/" + Choices + "Reflection_On");
  EXPECT_TRUE(PlayerSettings::USEREFLECTIONSHADERS);
}

}  // namespace
