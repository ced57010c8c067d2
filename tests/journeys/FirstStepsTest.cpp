// How a new player is led from the first start on, by taps and shots.
#include "app/Shooter.h"
#include "range/RangeState.h"
#include "support/LessonTest.h"

namespace {

// Everything is done through the screen, by taps and drags on named controls, while the waits poll
// the state of the run. FramesUntil gives up at its limit and returns false, so each wait is
// asserted before the next tap.
class FirstStepsTest : public LessonTest {
 protected:
  static void HearOut() {
    ASSERT_TRUE(FramesUntil([] { return IsUp("SpeechPopup"); }, 10));
    Frames(60);
    Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");
  }
  static void ShootUntilTheRunStops() {
    ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 10));
    EXPECT_TRUE(Find("Button_SightRing")->Get<Button>()->IsHidden()) << "nothing of sights yet";
    Shooter({.hasTouchScreen = true}).Play();
  }

  // From another window, before the lesson begins.
  static void PauseBeforeTheLesson() {
    // Losing and regaining the focus must bring up the pause menu. The 180 frames that follow show
    // that the lesson holds back for as long as the menu is open.
    ASSERT_TRUE(FramesUntil([] { return IsUp("Button_PauseMenu"); }, 15));
    World::TellFocus(false);
    World::TellFocus(true);
    Frames(180);
    EXPECT_FALSE(IsUp("RangeTutorialPopup"));
    Tap("RangeUI-PauseMenu/Resume");
  }

  static void PlayFirstRun() {
    PauseBeforeTheLesson();
    ASSERT_TRUE(FramesUntil([] { return IsUp("RangeTutorialPopup"); }, 15));
    Finger().Drag({250, 250}, {350, 250});
    Frames(150);
    Tap("UI-Master/RangeUI-Started/FireBackgroundParent/Background_Fire");
    HearOut();
    ShootUntilTheRunStops();
  }
};

TEST_F(FirstStepsTest, ThePracticeRunsLeadToTheFirstWeaponAlsoAcrossARestart) {
  Program(
      [] {
        StartGame();
        Frames(60);
        Tap("LoginViaEmailUsername/Button_Next");
        EXPECT_EQ(Asked(), "");
        Tap("LandingPanel/BtnStandNxt/Button_Next");
        ASSERT_EQ(Asked(), "WELCOME");
        Agree();
        PlayFirstRun();
        // The step has to reach Shooting before this program is killed, since the second start
        // expects TUTORIAL in place of WELCOME.
        ASSERT_TRUE(FramesUntil([] { return Step() == TutorialIndex::Shooting; }, 10));
      },
      IsKilled);

  StartGame();
  Frames(60);
  if (IsUp("LoginViaEmailUsername")) Tap("LoginViaEmailUsername/Button_Next");
  if (Asked().empty()) Tap("LandingPanel/BtnStandNxt/Button_Next");
  ASSERT_EQ(Asked(), "TUTORIAL") << "the first run isn't asked for again";
  Agree();
  ASSERT_TRUE(FramesUntil([] { return IsUp("RangeTutorialPopupThin"); }, 15));
  Frames(30);
  TapPointer("RangeTutorialPopupThin");
  HearOut();
  // The words only name the lesson in a failure message. Two runs each end in a note to tap away,
  // and the third, after the loop, leads to FIRST WEAPON instead.
  for (const char* const lesson : {"where to reload", "how to be quicker"}) {
    ShootUntilTheRunStops();
    ASSERT_TRUE(IsUp("RangeTutorialPopup")) << lesson;
    Frames(30);
    TapPointer("RangeTutorialPopup");
  }
  ShootUntilTheRunStops();
  ASSERT_TRUE(FramesUntil([] { return Asked() == "FIRST WEAPON"; }, 10));
  Agree();
  EXPECT_TRUE(FramesUntil([] { return Step() == TutorialIndex::Buying; }, 10));
}

}  // namespace
