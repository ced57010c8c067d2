/*
 * Plays rounds in which several targets stand but one is nominated, and checks that hitting
 * another changes nothing while hitting the nominated one clears the range until the next round.
 */
#include "support/RangeTest.h"

namespace {

class NominatedLoopTest : public RangeTest {};

TEST_F(NominatedLoopTest, ARoundEndsWithTheNominatedTargetAndNoOther) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  GameFlow::SetGameMode(GameMode::NominatedTarget);
  BeginRun();
  const auto& targets = Range()->layout.liveTargets;
  const auto isUp = [](const auto& target) { return target->isReady; };
  const auto nominated = targets[static_cast<size_t>(Range()->run.currentNominatedTargetIndex)];
  // Instant death is why a single point of damage is enough to end the round below.
  EXPECT_TRUE(nominated->isReady && nominated->instantDeath);
  for (const auto& target : targets) {
    if (target == nominated || !target->isReady) continue;
    target->Damage(1, Zero);
    break;
  }
  Frames(30);
  EXPECT_TRUE(nominated->isReady);
  nominated->Damage(1, Zero);
  Frames();
  EXPECT_TRUE(std::ranges::none_of(targets, isUp));
  // The pause between two rounds is three seconds, with two frames to spare.
  Frames(60 * 3 + 2);
  EXPECT_TRUE(std::ranges::any_of(targets, isUp));

  // Five more rounds, of which nothing is shot.
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsEnding; }, 5 * 8));
  // Rounds also end by themselves, and the run has to last beyond 32 seconds.
  EXPECT_GT(Range()->run.timeFinished - Range()->run.rangeStartTime, 4 * 7 + 4);
}

}  // namespace
