/*
 * Shortens the first zombie event to three zombies and one runner, then checks when they set off
 * and when the player's health is looked at. Both happen at the spawn interval, so the tests count
 * their frames from it.
 */
#include "range/display/RangeDisplay.h"
#include "range/targets/ZombieHandler.h"
#include "support/RangeTest.h"

namespace {

class ZombieLoopTest : public RangeTest {};

TEST_F(ZombieLoopTest, TheyComeOneByOneAndTheFirstOnesRun) {
  OpenEvent(Ladders::ladder_Default_Zombie, 0);
  RangeLayout& layout = Range()->layout;
  // The loop reads both numbers as it releases zombies, so they are set before the run begins.
  layout.zombieRunners = 1;
  layout.zombieCount = 3;
  const float upTime = layout.targetUpTime;
  BeginRun();
  const auto released = [&] {
    return std::ranges::count_if(layout.liveTargets, [](const auto& zombie) { return zombie->isReady; });
  };
  const auto pace = [&](size_t number) {
    return layout.zombieMovers[number]->object->Get<ZombieHandler>()->zombieAnimationSpeed;
  };
  EXPECT_EQ(released(), 1);
  // The first is out at the start, so two intervals bring the third; ten frames are to spare.
  Frames(static_cast<int>(layout.zombieSpawnTime * 2 * 60) + 10);
  EXPECT_EQ(released(), 3);
  EXPECT_GT(layout.targetUpTime, upTime) << "the last one has to come all the way";
  EXPECT_EQ(pace(0), RangeEvent::zombieRunnerSpeed);
  EXPECT_EQ(pace(1), layout.zombieSpeed);

  Range()->run.playerHealth = 40;
  Frames();
  const auto shown = [] { return Menu<RangeDisplay>()->rangeHPBar->currentValue; };
  EXPECT_EQ(shown(), 1) << "until the next one is due";
  ASSERT_TRUE(FramesUntil([&] { return shown() == 0.4f; }, layout.zombieSpawnTime));
  Range()->run.playerHealth = 0;
  // Stops half a second short of the next zombie, when the death must not yet have been noticed.
  Frames(static_cast<int>(layout.zombieSpawnTime * 60) - 30);
  EXPECT_FALSE(Range()->run.rangeIsEnding) << "before the next one comes";
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsEnding; }, 1));
  EXPECT_TRUE(Range()->run.playerDied);
}

}  // namespace
