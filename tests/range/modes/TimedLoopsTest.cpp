/*
 * Runs two kinds of events with breakable things: one that ends as soon as the last is broken, and
 * one that throws fruit until the time is over. Begin wraps a single event in a copied ladder and
 * gives it the wanted mode, and Break sends a hit through the scoring by the collider's id, as the
 * count of hits depends on it.
 */
#include "catalogue/LadderEvents.h"
#include "range/targets/DestructableHandler.h"
#include "support/RangeTest.h"

namespace {

class TimedLoopsTest : public RangeTest {
 protected:
  static void Begin(const Row<LadderEvent>& event, GameMode mode) {
    Ladder ladder = *Ladders::ladder_Default_Practice;
    // The mode is written into the event's own row, not into a copy as with the ladder.
    event->rangeMode = mode;
    ladder.ladderEvents = {event};
    OpenEvent(Row<Ladder>::Make(ladder), 0);
    BeginRun();
  }
  static void Break(const Ref<DestructableHandler>& thing) {
    Range<HitScoring>()->HitTarget(thing->object->Get<Collider>()->id, 1000, "Fruit",
                                   TypeOfTargetHit::Destructable);
  }
};

TEST_F(TimedLoopsTest, ARunEndsOnceAllIsBroken) {
  Begin(LadderEvents::event_Destruction_01, GameMode::Destruction);
  // A copy of the list, so the loop doesn't depend on what breaking does to the layout's own.
  const auto things = Range()->layout.destructionLiveTargets;
  ASSERT_GT(things.size(), 3u);
  for (const auto& thing : things) {
    EXPECT_FALSE(Range()->run.rangeIsEnding);
    Break(thing);
    Frames(2);
  }
  EXPECT_TRUE(Range()->run.rangeIsEnding);
  EXPECT_FALSE(Range()->run.timeRanOut);
}

TEST_F(TimedLoopsTest, FruitFliesFourTimesASecondAndBreaksInTheAir) {
  Begin(LadderEvents::event_Destruction_01, GameMode::FlyingFruitRange);
  const auto before = Range()->layout.destructionLiveTargets.size();
  Frames(60);
  // A reference this time, so back() gives the latest fruit even after more is thrown.
  const auto& fruit = Range()->layout.destructionLiveTargets;
  EXPECT_NEAR(static_cast<float>(fruit.size() - before), 4, 1);
  EXPECT_TRUE(fruit.back()->object->IsActive());
  Break(fruit.back());
  EXPECT_EQ(Range()->run.rangeTarget_DestructableHit, 1);
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsEnding; }, 31));
  EXPECT_TRUE(Range()->run.timeRanOut);
}

}  // namespace
