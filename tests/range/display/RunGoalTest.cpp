// What the player is told of a run: its goal before, and why it failed after.
#include "range/display/RangeDisplay.h"
#include "screens/guidance/TutorialLink.h"
#include "state/TutorialFlags.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

class RunGoalTest : public RangeTest {
 protected:
  static std::string Goal() { return Menu<RangeDisplay>()->runGoal->Text(); }

  // The run is over after as long as all of its targets may take.
  static bool Passes(int points) {
    const RangeLayout& layout = Range()->layout;
    const int targets = layout.numberOfTargets + layout.totalMultiTargets;
    Range()->run = {.timeFinished = layout.targetUpTime * static_cast<float>(targets),
                    .runningScore = points};
    return Range<FinalScore>()->FinaliseScore();
  }
};

TEST_F(RunGoalTest, EachKindOfEventTellsWhatItTakes) {
  const struct {
    Row<Ladder> ladder;
    int event;
    const char* goal;
  } cases[] = {
      {Ladders::ladder_Default_Pistol, 0, "10 targets, each up for 7 seconds\nBronze from 378 points"},
      {Ladders::ladder_Default_Action, 4,
       "18 targets, each up for 4 seconds, 2 casualties at most\nBronze from 685 points"},
      {Ladders::ladder_Default_Competition_3, 0, "9 targets within 15 seconds\nBronze from 292 points"},
      {Ladders::ladder_Default_Competition_3, 1,
       "22 targets, each up for 4 seconds, 2 casualties at most\nDarrow Mensik is beaten from 1640 points"},
      {Ladders::ladder_Default_Zombie, 0, "25 zombies\nBronze from 6800 points unhurt, 8500 badly hurt"}};
  for (const auto& [ladder, event, goal] : cases) {
    OpenEvent(ladder, event);
    EXPECT_EQ(Goal(), goal);
    const int points = Range<FinalScore>()->PointsToPass(RangeEvent::resetPlayerHealth);
    EXPECT_TRUE(Passes(points)) << goal;
    EXPECT_FALSE(Passes(points * 98 / 100)) << goal;
  }
}

TEST_F(RunGoalTest, TheFirstTryAtTheQualifierIsShorterThanTheNext) {
  StartBehindTutorial();
  Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex = TutorialIndex::Qualifier;
  Given(TutorialFlags::UNBEATABLETUT) = true;
  OpenEvent(Ladders::ladder_Default_Competition_3, 0);
  EXPECT_TRUE(Goal().starts_with("9 targets within 8 seconds\n")) << Goal();
}

// Some are in no ladder.
TEST_F(RunGoalTest, NoModeLeavesThePlayerToGuess) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  const std::pair<GameMode, const char*> cases[] = {
      {GameMode::MultiTargetRange, "10 targets within 30 seconds"},
      {GameMode::Destruction, "Break everything within 30 seconds"},
      {GameMode::FlyingFruitRange, "Break all fruit within 30 seconds"},
      {GameMode::NominatedTarget, "Shoot the target that has the suit on the card"},
      {GameMode::WaveMode, "Shoot what rises, for as long as you like"}};
  for (const auto& [mode, goal] : cases) {
    GameFlow::SetGameMode(mode);
    Range<RunGoal>()->ShowGoal();
    EXPECT_EQ(Goal(), goal);
  }
}

TEST_F(RunGoalTest, EachHostageHasAMarkAndEachHitAnother) {
  OpenEvent(Ladders::ladder_Default_Action, 4);
  const auto display = Menu<RangeDisplay>();
  BeginCountDown();
  Frames(5);
  EXPECT_TRUE(display->casualtiesTitle->IsActive());
  EXPECT_EQ(display->hostageEmptyIndicator->Text(), "X  X");
  EXPECT_EQ(display->hostageHitIndicator->Text(), "");
  Range()->HandleHostageHits(1);
  EXPECT_EQ(display->hostageHitIndicator->Text(), "X");
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginCountDown();
  Frames(5);
  EXPECT_FALSE(display->casualtiesTitle->IsActive());
}

TEST_F(RunGoalTest, AFailedRunSaysWhy) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  const struct {
    RangeRun run;
    const char* why;
  } cases[] = {{{.runningScore = 300}, "Too few points: 300 of 378"},
               {{.runningScore = 900, .hostagesShot = 3}, "Too many casualties: 3"},
               {{.timeRanOut = true, .runningScore = 900}, "Too slow: 0 of 10 targets"},
               {{.playerDied = true, .runningScore = 900}, "No health left"}};
  for (const auto& [run, why] : cases) {
    Range()->run = run;
    Range()->run.timeFinished = 200;
    EXPECT_EQ(Range<RunGoal>()->WhyFailed(), why);
  }
  Given(TutorialFlags::AIMINGTUTORIALON) = true;
  Range()->run = {.runningScore = 300};
  EXPECT_EQ(Range<RunGoal>()->WhyFailed(), "Only 0 of 10 targets") << "a lesson shows no points";
}

}  // namespace
