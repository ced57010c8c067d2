/*
 * Plays the first pistol event with its targets up together and checks the two ways such a run
 * ends. Left alone, it runs out of time and counts the targets still standing as missed; with the
 * last target down, it slows time and brings the camera near.
 */
#include "support/RangeTest.h"

namespace {

class CrowdLoopTest : public RangeTest {
 protected:
  void Begin() {
    OpenEvent(Ladders::ladder_Default_Pistol, 0);
    GameFlow::SetGameMode(GameMode::MultiTargetRange);
    BeginRun();
    Frames(60 * 5);
  }
  const RangeRun& Run() const { return Range()->run; }
};

TEST_F(CrowdLoopTest, AllStandUntilTheTimeIsOver) {
  Begin();
  const auto& targets = Range()->layout.liveTargets;
  for (const auto& target : targets) EXPECT_TRUE(target->isReady);
  // With one target down, the misses counted below are one fewer than the targets.
  targets[0]->Start(targets[0]->TargetDrop(TargetFallingState::Falling_Destroyed));
  ASSERT_TRUE(FramesUntil([this] { return Run().rangeIsEnding; }, 30));
  EXPECT_TRUE(Run().timeRanOut);
  EXPECT_NEAR(Run().timeFinished - Run().rangeStartTime, 30, 0.1f);
  EXPECT_EQ(Run().targetsMissed, static_cast<int>(targets.size()) - 1);
}

TEST_F(CrowdLoopTest, TheLastHitIsSeenFromNearInSlowMotion) {
  Begin();
  for (const auto& target : Range()->layout.liveTargets) {
    target->Start(target->TargetDrop(TargetFallingState::Falling_Destroyed));
  }
  const Vector3 place = Range()->layout.liveTargets[0]->object->Position() + Up;
  // No shot is fired here, so the last ray is filled in by hand; the camera's distance is measured
  // from this point.
  Range()->run.lastRayKnown = true;
  Range()->run.lastRay.point = place;
  Range()->run.lastRay.collider = Range()->layout.liveTargets[0]->mainCollider;
  Frames(2);
  EXPECT_TRUE(Run().rangeIsEnding);
  EXPECT_EQ(Time::scale, 0.3f);
  Frames(30);
  EXPECT_NEAR(glm::distance(Camera::Main()->object->Position(), place), 2.4f, 0.01f);
  Frames(30);
  EXPECT_EQ(Time::scale, 1);
}

}  // namespace
