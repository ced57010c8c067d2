// The way into a run.
#include "range_ui/RangeFlow.h"

#include "menu/PopupSwitch.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "range_ui/RangeDisplay.h"
#include "shell/AudioHandler.h"
#include "store/AmmoBox.h"
#include "support/RangeTest.h"

namespace {

using RangeFlowTest = RangeTest;

// The event costs 2 tokens. With 1 the run does not begin and nothing is taken; with 5 it begins
// and 3 are left, so the second tap must not pay again.
TEST_F(RangeFlowTest, ARunCostsWhatItsEventAsksFor) {
  const Row<Ladder> ladder = Ladders::ladder_Default_Pistol;
  OpenEvent(ladder, 30);
  ASSERT_EQ(MapView::CalculateAmmoRequirement(30, ladder), 2);
  Menu<AmmoBox>()->StopAmmoTimer();  // which brings new ones
  // A reference, so that it sets the player's tokens and later shows what was taken from them.
  int& tokens = Player::AmmunitionTokens();
  const auto start = [] {
    Menu<RangeFlow>()->StartRange();
    Frames(10);
    Menu<RangeFlow>()->StartRange();  // a second tap
    return FramesUntil([] { return Range()->run.rangeIsActive; }, 8);
  };
  tokens = 1;
  EXPECT_FALSE(start());
  EXPECT_EQ(tokens, 1);
  tokens = 5;
  EXPECT_TRUE(start());
  EXPECT_EQ(tokens, 3);
}

TEST_F(RangeFlowTest, ARunWaitsForWhoWentToAnotherWindowBeforeItBegan) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  Menu<RangeFlow>()->StartRange();
  Frames(10);  // the ammunition is being paid
  // The focus goes while the start is still under way, and the run has to come up paused.
  World::TellFocus(false);
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI-PauseMenu"; }, 8)) << Screen();
  Frames(60);
  World::TellFocus(true);
  // The frames spent behind the menu must not count: the run starts now, not when it was
  // requested.
  EXPECT_LT(Time::now - Range()->run.rangeStartTime, 0.1f);
  Tap("RangeUI-PauseMenu/Resume");
  EXPECT_TRUE(Range()->run.rangeIsActive);
}

TEST_F(RangeFlowTest, AnAchievementLeavesTheClockInSight) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  Achievements::ForceUnlock("force_light");
  Frames(30);
  const auto banner = Find("AchievementEarned/AEA_Bkg");
  ASSERT_TRUE(banner);
  // Heights grow upwards, so the banner has to lie at least 0.2 below the clock.
  EXPECT_LT(banner->Position().y, Menu<RangeDisplay>()->timeCountGUI->object->Position().y - 0.2f);
}

TEST_F(RangeFlowTest, OnlyWhatTheControlsWereBuiltForWaitsForTheNextStart) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  PressBack();
  Tap("RangeUI-PauseMenu/Options");
  Tap("ROUI_ToggleHolder_SnipeSlide/ROUI_SnipeSlideOff");
  // This setting changes at once, whereas the control style below stays at 0 until the restart and
  // is 1 after it.
  EXPECT_FALSE(PlayerSettings::SNIPESLIDE);
  Tap("ROUI_ToggleHolder_Style/ROUI_Btn_Style_Joystick");
  EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 0);
  Tap("RangeUI-Options/Back");
  Tap("OptionsConfirmRestart/Restart");
  EXPECT_EQ(PlayerSettings::CONTROLSTYLE, 1);
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
}

TEST_F(RangeFlowTest, StepsAreHeardAgainAfterALookAtTheOptions) {
  OpenEvent(Ladders::ladder_Default_Action, 0);
  BeginRun();
  // The same source is asked before, during and after the pause. The steps do not start with the
  // run, so they are waited for first.
  const auto steps = AudioHandler::audioSourcePlayer;
  ASSERT_TRUE(FramesUntil([&] { return steps->IsPlaying(); }, 30));
  PressBack();
  EXPECT_FALSE(steps->IsPlaying());
  Tap("RangeUI-PauseMenu/Options");
  Tap("RangeUI-Options/Back");
  Tap("RangeUI-PauseMenu/Resume");
  EXPECT_TRUE(steps->IsPlaying());
}

TEST_F(RangeFlowTest, TheOptionsCanBeLeftWhileALessonWaits) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  PressBack();
  Tap("RangeUI-PauseMenu/Options");
  // The lesson is opened straight over the options, and PauseMenu is then called directly to leave
  // them from beneath it.
  Menu<PopupSwitch>()->HandlePopUp(PanelType::RangeTutorial, true);
  Frames(30);
  Menu<RangeFlow>()->PauseMenu();
  Frames(30);
  EXPECT_EQ(Screen(), "RangeUI-PauseMenu");
}

TEST_F(RangeFlowTest, TheAlleyStaysWithoutMusicAfterItsMenu) {
  StartBehindTutorial();
  // The alley's lesson is marked as played before the event opens, so that it does not hold up the
  // start.
  Player::Instance()->extraData.Set("alleyTutorialPlayed", true);
  AudioHandler::musicSoundsActive = true;  // when another range was left from its menu
  OpenEvent(Ladders::ladder_Default_ShootingAlley, 0);
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 5));
  Frames(60);
  PressBack();
  Tap("RangeUI-PauseMenu/Resume");
  // The menu has to be gone first, or the silence would say nothing about the time after it.
  EXPECT_FALSE(Find("RangeUI-PauseMenu"));
  EXPECT_FALSE(AudioHandler::BGMAudioSource->IsPlaying());
}

}  // namespace
