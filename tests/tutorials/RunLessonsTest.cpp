// How a new player is led through the first runs.
#include "app/Shooter.h"
#include "engine/render/Opacity.h"
#include "events/RunExit.h"
#include "range/RunPause.h"
#include "range/display/RangeDisplay.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/SpeechBubbles.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/PlayerSettings.h"
#include "state/TutorialFlags.h"
#include "support/Given.h"
#include "support/Page.h"
#include "support/RangeTest.h"
#include "tutorials/TutorialEndings.h"

namespace {

// The tests begin a run, set up a lesson through flags or fields, and let frames pass before they
// look at what is on the screen. A check made too early would still see the former popup.
class RunLessonsTest : public RangeTest {
 protected:
  // Adds " v" to the text while the arrow is shown, so one comparison covers both the words and
  // the arrow. "Try it now. v" means that the arrow is there, "Try it now." that it is hidden.
  static std::string Pointer() {
    const auto pointer = Menu<TutorialPopups>()->rangeTutorialPopupHandler;
    return pointer->bodyText->Text() + (pointer->pointerBtn->IsHidden() ? "" : " v");
  }
  static bool IsRunning() { return Range()->run.rangeIsActive; }
};

TEST_F(RunLessonsTest, TheFirstRunBeginsOnceThePlayerHasLookedAroundAndFired) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  TutorialFlags::Begin(&Taught::aiming);
  BeginCountDown();
  Frames(400);
  EXPECT_EQ(Pointer(), "Drag your finger near this area to look around. Try it now. v");
  const auto shown = Menu<TutorialPopups>()->rangeTutorialPopupHandler;
  EXPECT_NEAR(shown->pointer->Position().x, shown->thumbControl->Position().x, 1) << "not beside the picture";
  // From here the lesson follows the device used last. The mouse changes the wording and hides the
  // arrow, and a tap brings back the words for a finger.
  InputSource::MouseMovedBy({30, 0});
  Frames(60);
  EXPECT_EQ(Pointer(), "Move the mouse to look around. Try it now.") << "there is a moment to go on";
  Frames(60);
  EXPECT_EQ(Pointer(), "Press the left mouse button to fire.\nTry shooting now.");
  Finger().Tap({600, 500});
  Frames(2);
  EXPECT_EQ(Pointer(), "Hit this button to fire the weapon.\nTry shooting now. v");
  // The key is held for two frames so that the game sees it down before it is released.
  InputSource::Key("space", true);
  Frames(2);
  InputSource::Key("space", false);
  Frames(120);
  EXPECT_TRUE(Menu<SpeechBubbles>()->speechPopup->object->IsActive());
  EXPECT_FALSE(IsRunning());
  // Going back closes the speech bubble, and after that the countdown can reach its end.
  PressBack();
  Frames(60);
  EXPECT_TRUE(Menu<RangeDisplay>()->reloadButton->IsHidden()) << "during the countdown, too";
  ASSERT_TRUE(FramesUntil(IsRunning, 6));

  // This player lets every target pass, so the run is lost and the dialogue has to come.
  Shooter({.shoots = false}).Play();
  EXPECT_TRUE(FramesUntil([] { return Menu<TabBar>()->IsDialogueActive(); }, 5)) << "to try again";
  EXPECT_TRUE(TutorialFlags::FAILFIRSTTUT);
}

TEST_F(RunLessonsTest, WhoHitsWithEveryShotHasToReloadWhileThereAreTargetsLeft) {
  OpenEvent(Ladders::ladder_Default_Practice, 1);
  for (const auto lesson : {&Taught::aiming, &Taught::shooting}) TutorialFlags::Begin(lesson);
  BeginCountDown();
  Frames(400);
  // Even one target per shot would leave some standing when the magazine is empty, and that leads
  // to the lesson about reloading.
  EXPECT_LT(RangeGunState::ammo, Range()->layout.currentRangeSequence.size());
}

TEST_F(RunLessonsTest, NobodyIsToldToTiltWhatFeelsNoTilt) {
  // The setting must be on, or the missing words about tilting would prove nothing.
  ASSERT_TRUE(PlayerSettings::TILTCONTROL);
  OpenEvent(Ladders::ladder_Default_Marksman, 0, WeaponTables::weapon_Vintorez);
  TutorialFlags::Begin(&Taught::marksman);
  BeginCountDown();
  Frames(60);
  EXPECT_EQ(Pointer(), "Aim down the sights at this distance. v");
}

TEST_F(RunLessonsTest, TheFirstQualifierIsSaidToBeHard) {
  OpenEvent(Ladders::ladder_Default_Competition_3, 0);
  TutorialFlags::Begin(&Taught::unbeatable);
  BeginCountDown();
  Frames(60);
  EXPECT_TRUE(Page::Now().Find("These targets will be tough.*"));
}

TEST_F(RunLessonsTest, OnlyWhoHasPassedAPracticeRunIsPraised) {
  OpenEvent(Ladders::ladder_Default_Practice, 0);
  const auto tutorial = Menu<TutorialLink>()->tutorialHandler;
  // Keeps the index that the handler had and puts it at the shooting step. It is set back before
  // the run is closed below.
  const int end = std::exchange(tutorial->tutorialEventIndex, TutorialIndex::Shooting);
  // Both speeches are compared with the result, so the second round fails if praise is given for a
  // lost run.
  for (const bool hasPassed : {true, false}) {
    Range()->run.hasPassed = hasPassed;
    tutorial->CheckActivation();  // the first run is over
    EXPECT_EQ(Menu<SpeechBubbles>()->speechText->Text().starts_with("Nice work."), hasPassed);
    Menu<TutorialEndings>()->EndReloadTutWithSpeech();
    EXPECT_EQ(Menu<DialoguePopups>()->dpwText->Text().starts_with("You're good!"), hasPassed);
  }
  tutorial->tutorialEventIndex = end;
  Menu<RunExit>()->EndTutRange();
  EXPECT_FALSE(ActiveEquipment::ACTIVEWEAPON) << "it was lent";
}

TEST_F(RunLessonsTest, ALessonAboutAButtonPointsAPlayerWithAMouseAtItsKey) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  // The smallest movement is enough to count as a player with a mouse. It has to come before the
  // lesson starts.
  InputSource::MouseMovedBy({1, 0});
  Frames(2);
  Range()->StartReloadTutBit();
  Frames(30);
  const auto display = Menu<RangeDisplay>();
  EXPECT_EQ(Page::Plain(display->keyNames->Text()), "R  RELOAD");
  // The button is made transparent rather than hidden, so its opacity is what is read here.
  EXPECT_EQ(Opacity::Of(*display->reloadButton->object), 0);
  // Read anew at each call, since the arrow moves when the player changes from mouse to finger.
  const auto arrowsX = [] {
    return Menu<TutorialPopups>()->rangeTutorialPopupHandler->pointer->Position().x;
  };
  EXPECT_LT(std::abs(arrowsX() - display->keyPlate->object->Position().x), display->keyPlate->Size().x);

  Finger().Tap({600, 500});
  Frames(2);
  EXPECT_EQ(Opacity::Of(*display->reloadButton->object), 1);
  EXPECT_EQ(arrowsX(), display->reloadButton->object->Position().x);
}

TEST_F(RunLessonsTest, ASecondPressOfTheReloadKeyDoesNotSkipTheLessonAboutTheSweetSpot) {
  OpenEvent(Ladders::ladder_Default_Practice, 1);
  BeginRun();
  InputSource::MouseMovedBy({1, 0});
  TutorialFlags::Begin(&Taught::shooting);
  Given(RangeGunState::ammo) = 1;
  Range()->StartReloadTutBit();
  Frames(60);
  const auto reload = [] {
    InputSource::Key("r", true);
    Frames(2);
    InputSource::Key("r", false);
    Frames();
  };
  // The second press comes at once, while the first reload is still being dealt with. The next
  // lesson must appear all the same, which the flag shows.
  reload(), reload();
  EXPECT_TRUE(FramesUntil([] { return TutorialFlags::RELOADTUTSHOT; }, 5));
  Frames(60);
  reload();
  Frames(60);
  // The third press answers the second lesson, after which the mouse belongs to the run.
  EXPECT_TRUE(Input::IsMouseCaptured());
}

TEST_F(RunLessonsTest, TheLessonsAboutReloadingGoOnWithTheTapThatTheyAskFor) {
  OpenEvent(Ladders::ladder_Default_Practice, 1);
  Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = TutorialIndex::Shooting;
  BeginRun();
  TutorialFlags::Begin(&Taught::shooting);
  Given(RangeGunState::ammo) = 1;
  Range()->StartReloadTutBit();
  Frames(60);
  Tap("Button_ReloadRing");
  EXPECT_TRUE(FramesUntil([] { return TutorialFlags::RELOADTUTSHOT; }, 5));
  Frames(60);
  Tap("Button_ReloadRing");
  // Time must run at its normal pace once the second tap has answered the lesson.
  EXPECT_EQ(Time::scale, 1);
  // Of the two reloads, the one in the sweet spot counts as perfect.
  EXPECT_EQ(Range()->run.perfectReloads, 1);
}

TEST_F(RunLessonsTest, NothingIsExplainedOnceTheRunIsDecided) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  // The lesson is begun before the run is marked as ending, so it is already under way when it has
  // to be dropped. The frames that follow would give its popup time to appear.
  Range()->StartReloadTutBit();  // by the shot
  Range()->run.rangeIsEnding = true;
  Frames(30);
  EXPECT_FALSE(Menu<TutorialPopups>()->PresentPointerPopup());
}

TEST_F(RunLessonsTest, AWarningOfHostileTargetsComesOnceAndHoldsTheRunBack) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  // Without this record the player counts as not yet warned. It isn't removed again before the
  // second countdown, which therefore has to find it written.
  Player::Instance()->extraData.Remove("ShotWarnTut");
  Range()->layout.shootyTargetSequence = {0};
  BeginCountDown();
  Frames(60);
  EXPECT_TRUE(Menu<TabBar>()->IsDialogueActive());
  Menu<RunPause>()->PauseMenu();
  // Long enough for a countdown to run out, had the warning not held it.
  Frames(300);
  EXPECT_EQ(Screen(), "RangeUI-Started") << "there is nothing to pause";
  EXPECT_FALSE(IsRunning());
  PressBack();
  EXPECT_TRUE(FramesUntil(IsRunning, 6));
  BeginCountDown();
  Frames(60);
  EXPECT_FALSE(Menu<TabBar>()->IsDialogueActive());
}

}  // namespace
