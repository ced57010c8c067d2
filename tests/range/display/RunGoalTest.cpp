/*
 * Checks what the display says about the goal of a run: a mark for each hostage and each hit, and
 * the reason why a run failed. Events are opened through RangeTest. The test of reasons then
 * writes finished results straight into the current range and asks RunGoal for its sentence.
 */
#include "range/display/RangeDisplay.h"
#include "state/TutorialFlags.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

class RunGoalTest : public RangeTest {};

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
  // Each case has one cause. The last three have 900 points, above the 378 needed, so the score
  // can't be what is named.
  for (const auto& [run, why] : cases) {
    Range()->run = run;
    // Set after the assignment, which replaces the whole run.
    Range()->run.timeFinished = 200;
    EXPECT_EQ(Range<RunGoal>()->WhyFailed(), why);
  }
  // The same 300 points are now explained by targets.
  Given(TutorialFlags::AIMINGTUTORIALON) = true;
  Range()->run = {.runningScore = 300};
  EXPECT_EQ(Range<RunGoal>()->WhyFailed(), "Only 0 of 10 targets") << "a lesson shows no points";
}

}  // namespace
