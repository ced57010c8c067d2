/*
 * Checks how an event's slots and amounts are worked out from a ladder's limits, on a bare handler
 * whose layout is filled in by hand.
 */
#include "range/modes/EventTuning.h"

#include "catalogue/Ladder.h"
#include "game/SpawnedRangeHandler.h"
#include "support/SceneTest.h"

namespace {

class EventTuningTest : public SceneTest {
 protected:
  Ref<SpawnedRangeHandler> range = NewObject("Range")->Add<SpawnedRangeHandler>();
};

TEST_F(EventTuningTest, SlotsAreDrawnOnceEachAndAlwaysTheSame) {
  range->layout.sequenceOffset = {3, 9};
  range->layout.listIndex = 7;
  // Offsets 3 and 9 leave the slots 3 to 8, so a request for six takes the whole stock.
  EXPECT_EQ(range->SetTargetTypeSequence(6, 0), (std::vector{3, 4, 5, 6, 7, 8}));
  EXPECT_EQ(range->SetTargetTypeSequence(9, 0), (std::vector{3, 4, 5, 6, 7, 8})) << "there are no more";
  const auto four = range->SetTargetTypeSequence(4, 1);
  range->SetTargetTypeSequence(2, 2);
  // The draw of two in between leaves no trace: the same count and seed give the same slots.
  EXPECT_EQ(range->SetTargetTypeSequence(4, 1), four);
  for (int seed = 0; seed < 50; ++seed) EXPECT_LT(range->SetTargetTypeSequence(1, seed).at(0), 8);
}

TEST_F(EventTuningTest, DrawingAgainForgetsWhatIsNoLongerWanted) {
  Ladder ladder{.ladderMinLength = 4, .ladderMaxLength = 9, .ladderMinMoving = 50, .ladderMaxMoving = 50};
  ladder.ladderMaxHostages = 5;
  range->currentLadder = &ladder;
  range->layout.indexValue = 0.5f;
  range->SetDifficultyValues();
  EXPECT_EQ(range->layout.sequenceLength, 6);
  EXPECT_EQ(range->layout.numberOfHosTargets, 2) << "2.5, to the even number";
  range->layout.stages = 2;
  range->layout.targetPrefabChildren = 30;
  range->GenerateDifficultySequences();
  const auto moving = range->layout.movingTargetSequence;
  // Half of the six targets move, which makes three a stage and six over the two stages.
  ASSERT_EQ(moving.size(), 6u);
  EXPECT_EQ(moving[3], moving[0] + 30) << "the same places on the second stage";

  // A share of zero has to empty the six slots drawn before, while the hostages stay.
  range->layout.movingTargetPercent = 0;
  range->GenerateDifficultySequences();
  EXPECT_FALSE(range->layout.useMovingTargets());
  EXPECT_TRUE(range->layout.useHostageTargets());
}

}  // namespace
