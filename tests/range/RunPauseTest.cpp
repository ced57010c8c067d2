/*
 * Checks what happens when a run is interrupted by the pause menu, the options, a popup, a lesson
 * or a change of windows. Most tests begin a run, go through the menus by tapping as a player
 * would, and then look at the screen, the settings, the sounds or the buttons. The clock, the
 * ammunition tokens and the sound sources belong to the run and the menus alike, so coming back
 * has to restore what pausing took away.
 */
#include "range/RunPause.h"

#include "catalogue/EventRules.h"
#include "device/AudioHandler.h"
#include "game/PopupSwitch.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "range/RangeOptions.h"
#include "range/RunStart.h"
#include "range/display/RangeDisplay.h"
#include "range/weapon/Reloading.h"
#include "screens/AmmoBox.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/LargePopup.h"
#include "state/PlayerSettings.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

using RunPauseTest = RangeTest;

TEST_F(RunPauseTest, AnAchievementLeavesTheClockInSight) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  Achievements::ForceUnlock("force_light");
  Frames(30);
  const auto banner = Find("AchievementEarned/AEA_Bkg");
  ASSERT_TRUE(banner);
  // Heights grow upwards, so the banner has to lie at least 0.2 below the clock.
  EXPECT_LT(banner->Position().y, Menu<RangeDisplay>()->timeCountGUI->object->Position().y - 0.2f);
}

TEST_F(RunPauseTest, WhoTurnsAwayAsARunEndsStillSeesItsResults) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  Range()->EndRun();
  // Picks the moment when the run has finished ending but the screen is still dark. Losing and
  // regaining the focus just then mustn't leave the fade closed.
  const auto isCovered = [] { return Menu<Fades>()->GetFadedOut() && !Range()->run.rangeIsEnding; };
  ASSERT_TRUE(FramesUntil(isCovered, 20));
  World::TellFocus(false);
  World::TellFocus(true);
  EXPECT_TRUE(FramesUntil([] { return !Menu<Fades>()->GetFadedOut(); }, 5));
}

TEST_F(RunPauseTest, OnlyWhatTheControlsWereBuiltForWaitsForTheNextStart) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  PressBack();
  Tap("RangeUI-PauseMenu/Options");
  EXPECT_TRUE(Menu<RangeOptions>()->InGameRightHanded->IsSelected());
  Tap("ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOff");
  // The slide takes effect at once. The control style is only noted: it is still 0 after the tap
  // on Joystick and becomes 1 with the restart.
  EXPECT_FALSE(PlayerSettings::SNIPESLIDE);
  Tap("ROUI_ToggleHolder_Style/ROUI_Btn_Style_Screen");
  EXPECT_FALSE(Menu<RangeOptions>()->optionsRequireSave) << "that is the present one";
  Tap("ROUI_ToggleHolder_Style/ROUI_Btn_Style_Joystick");
  EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 0);
  Tap("RangeUI-Options/Back");
  // A finger of its own instead of Tap, so that the frames stop as soon as the tap is done and the
  // clock can be checked before the fade is over.
  Finger finger;
  finger.Tap("OptionsConfirmRestart/Restart");
  while (finger.IsBusy()) Frames();
  EXPECT_EQ(Time::scale, 0) << "the run doesn't go on behind the fade";
  EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 1);
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
}

TEST_F(RunPauseTest, WhoBeginsAnewForAnOptionGetsBackWhatTheRunHasCost) {
  // A failed ASSERT leaves only this lambda, and the test goes on after it.
  const auto beginAnewWith = [](std::string_view style) {
    ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 8));
    Frames(60);
    PressBack();
    Tap("RangeUI-PauseMenu/Options");
    Tap(fmt::format("ROUI_ToggleHolder_Style/ROUI_Btn_Style_{}", style));
    Tap("RangeUI-Options/Back");
    Tap("OptionsConfirmRestart/Restart");
  };
  OpenEvent(Ladders::ladder_Default_Pistol, 39);
  ASSERT_EQ(EventRules::CalculateAmmoRequirement(39, Ladders::ladder_Default_Pistol), 3);
  Menu<AmmoBox>()->StopAmmoTimer();  // which brings new ones
  int& tokens = Player::AmmunitionTokens();
  // The run costs 3 and leaves 2 of the 5, and beginning anew must put the 3 back.
  tokens = 5;
  Menu<RunStart>()->StartRange();
  beginAnewWith("Joystick");
  EXPECT_EQ(tokens, 5);
  Player::Instance()->extraData.Set("alleyTutorialPlayed", true);
  OpenEvent(Ladders::ladder_Default_ShootingAlley, 0);
  // The style is Joystick by now, so Screen has to be chosen: picking the present one needs no
  // restart, and there would be no question to tap on.
  beginAnewWith("Screen");
  EXPECT_EQ(tokens, 5) << "the alley costs nothing";
}

TEST_F(RunPauseTest, StepsAreHeardAgainAfterALookAtTheOptions) {
  OpenEvent(Ladders::ladder_Default_Action, 0);
  BeginRun();
  // The source is held on to, so the checks below are about the same one before and after the
  // pause.
  const auto steps = AudioHandler::audioSourcePlayer;
  ASSERT_TRUE(FramesUntil([&] { return steps->IsPlaying(); }, 30));
  PressBack();
  EXPECT_FALSE(steps->IsPlaying());
  Tap("RangeUI-PauseMenu/Options");
  // Going by way of the options mustn't make the menu forget that the steps were playing, or
  // Resume would leave them silent.
  Tap("RangeUI-Options/Back");
  Tap("RangeUI-PauseMenu/Resume");
  EXPECT_TRUE(steps->IsPlaying());
}

TEST_F(RunPauseTest, TheOptionsCanBeLeftWhileALessonWaits) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  PressBack();
  Tap("RangeUI-PauseMenu/Options");
  Menu<PopupSwitch>()->HandlePopUp(PanelType::RangeTutorial, true);
  Frames(30);
  // Called directly, with the lesson's panel opened over the options. It must lead back to the
  // pause menu all the same.
  Menu<RunPause>()->PauseMenu();
  Frames(30);
  EXPECT_EQ(Screen(), "RangeUI-PauseMenu");
}

TEST_F(RunPauseTest, WhoLeavesARunThatALessonLedToCanGoBackFromTheMap) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  // Hidden as a lesson would leave it. Without its return the player would be stuck on the map.
  Menu<TabBar>()->TabBarHideBack();
  PressBack();
  Tap("RangeUI-PauseMenu/Leave");
  ASSERT_TRUE(FramesUntil([] { return Screen() == "MapViewUI"; }, 8)) << Screen();
  EXPECT_FALSE(Menu<TabBar>()->IsTabBarBackHidden());
}

TEST_F(RunPauseTest, ButtonsLookDeadWhileTheirTapsAreIgnored) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  const Ref<Button> pause = Menu<RangeDisplay>()->pauseButton, back = Menu<TabBar>()->tabBarBackBtn,
                    store = Menu<TabBar>()->tabBarStoreBtn, sights = Menu<RangeDisplay>()->sightButton,
                    reload = Menu<RangeDisplay>()->reloadButton;
  // The buttons are looked at two frames after a change throughout, so that they have time to
  // follow it.
  Frames(2);
  EXPECT_TRUE(pause->IsEnabled() && back->IsEnabled() && store->IsEnabled());

  RangeGun<Reloading>()->ReloadButtonTap();
  Frames(2);
  EXPECT_TRUE(reload->IsEnabled()) << "a second tap is an attempt";
  EXPECT_FALSE(sights->IsEnabled()) << "the weapon stays down";
  RangeGun<Reloading>()->ReloadButtonTap();
  Frames(2);
  EXPECT_FALSE(reload->IsEnabled()) << "there is no third one";
  // Both buttons come back only with the end of the reload, so the test waits for that and not for
  // a fixed time.
  ASSERT_TRUE(FramesUntil([] { return !RangeGun<Reloading>()->isReloading; }, 5));
  Frames(2);
  EXPECT_TRUE(reload->IsEnabled() && sights->IsEnabled());

  Menu<LargePopup>()->ShowGenericLargePopup("", "");
  Frames(2);
  EXPECT_FALSE(pause->IsEnabled()) << "the menu would lie below";
  // Closed before the lesson begins, so that the next check of the pause button is about the
  // lesson alone.
  Menu<LargePopup>()->GenericLargePopupOkay();
  Menu<PopupSwitch>()->HandlePopUp(PanelType::RangeTutorial, true);
  Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex = TutorialIndex::Shooting;
  Frames(2);
  EXPECT_FALSE(pause->IsEnabled()) << "a lesson is given";
  EXPECT_FALSE(back->IsEnabled() || store->IsEnabled()) << "and there is no way out of it";
}

TEST_F(RunPauseTest, TheAlleyStaysWithoutMusicAfterItsMenu) {
  StartBehindTutorial();
  Player::Instance()->extraData.Set("alleyTutorialPlayed", true);
  // Resuming may bring back music that is marked as active, and this mark is a leftover. The alley
  // must stay silent in spite of it.
  Given(AudioHandler::musicSoundsActive) = true;  // when another range was left from its menu
  OpenEvent(Ladders::ladder_Default_ShootingAlley, 0);
  // The alley's run becomes active by itself, without BeginRun.
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 5));
  Frames(60);
  PressBack();
  Tap("RangeUI-PauseMenu/Resume");
  EXPECT_FALSE(Find("RangeUI-PauseMenu"));
  EXPECT_FALSE(AudioHandler::BGMAudioSource->IsPlaying());
}

}  // namespace
