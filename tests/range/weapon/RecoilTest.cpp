/*
 * Checks what a shot does to the spread and to the view, and which shots draw a tracer. Spread,
 * nudge and tracer each run as a routine started on the gun, so the tests start one and let frames
 * pass before they look.
 */
#include "engine/resources/Resources.h"
#include "support/RangeWeaponTest.h"

class RecoilTest : public RangeWeaponTest {};

TEST_F(RecoilTest, WidensTheSpreadWithEachShotAndCalmsDownFasterWithoutATrigger) {
  gun->Start(gun->RecoilShrink());
  gun->fireMode = FireModes::Full;
  const auto leftAfterAShot = [&](bool isSighted, bool isReleased) {
    gun->currentBallisticSpread = 0;
    gun->isSighted = isSighted;
    gun->Fire();
    const float wide = gun->currentBallisticSpread;
    if (isReleased) gun->HandleRelease();
    Frames(10);
    // The spread began at 0, so this is the share of one shot's widening that is left after 10
    // frames: below 0.8, more than a fifth has gone.
    return gun->currentBallisticSpread / wide;
  };
  const float held = leftAfterAShot(false, false), sighted = leftAfterAShot(true, false);
  const float released = leftAfterAShot(false, true);
  EXPECT_LT(held, 0.8f);
  EXPECT_LT(sighted, held);
  EXPECT_LT(released, sighted);
  EXPECT_GT(released, 0);
}

TEST_F(RecoilTest, LeavesTheViewOfASteadyWeaponAlone) {
  Ratings::STABILITY[0] = 1.4f;
  gun->Start(gun->NudgeRecoil());
  Frames(10);
  EXPECT_EQ(eye->Angles(), Zero);
}

TEST_F(RecoilTest, PushesTheViewUpAndLeavesItThere) {
  Ratings::STABILITY[0] = 0.4f;
  eye->SetAngles({0, 90, 0});
  gun->Start(gun->NudgeRecoil());
  Frames(2);
  gun->Start(gun->NudgeRecoil());  // one at a time
  Frames(10);
  // Angles run from 0 to 360, so 359.4 is 0.6 degrees upwards. That bound holds for both calls
  // together, since the second came during the first.
  EXPECT_GE(eye->Angles().x, 359.4f);
  EXPECT_NEAR(eye->Angles().y, 90, 0.6f);
  EXPECT_NE(eye->Angles().y, 90);
}

TEST_F(RecoilTest, DrawsEveryThirdDistantHitOfTracers) {
  Resources::RegisterTemplate("Particles/Tracer", [](const std::string&) { return NewObject(); });
  gun->InitTracers();
  const auto isSeen = [&](float distance) {
    Frames(20);
    gun->Start(gun->FireTracer(Zero, {0, 0, distance}));
    Frames(3);
    return static_cast<bool>(Find("TracerContainer/Tracer(Clone)"));
  };
  // Braces are evaluated from left to right, so the shots count in this order. In the second row
  // the third shot would have its turn, but at 4 it is too close to be drawn.
  EXPECT_EQ((std::vector{isSeen(50), isSeen(50), isSeen(50)}), (std::vector{false, false, true}));
  EXPECT_EQ((std::vector{isSeen(50), isSeen(50), isSeen(4)}), (std::vector{false, false, false}));
}
