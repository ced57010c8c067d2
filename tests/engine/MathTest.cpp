/*
 * Pins down the conventions of the engine's rotations, interpolation and random numbers, which
 * other code and stored replays build on. Rotations are compared by what they do to a direction,
 * with a small tolerance, and random numbers exactly.
 */
#include "engine/math/Math.h"

#include <gtest/gtest.h>

#include "engine/math/Random.h"

namespace {

testing::AssertionResult Near(Vector3 a, Vector3 b) {
  if (glm::distance(a, b) < 1e-4f) return testing::AssertionSuccess();
  return testing::AssertionFailure() << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y
                                     << " " << b.z;
}

TEST(MathTest, AnglesTurnAsTheWorldExpects) {
  EXPECT_TRUE(Near(FromAngles({0, 90, 0}) * Forward, Right)) << "positive yaw turns right";
  EXPECT_TRUE(Near(FromAngles({-90, 0, 0}) * Forward, Up)) << "negative pitch looks up";
  // The innermost turn acts first, so this spells out z, x and y one at a time.
  const Vector3 turnedInOrder =
      FromAngles({0, 30, 0}) * (FromAngles({20, 0, 0}) * (FromAngles({0, 0, 10}) * Right));
  EXPECT_TRUE(Near(FromAngles({20, 30, 10}) * Right, turnedInOrder)) << "about z, then x, then y";
  for (const Vector3& angles :
       {Vector3(10, 20, 30), Vector3(350, 180, 5), Vector3(90, 40, 0), Vector3(270, 0, 0)}) {
    // Straight up or down, yaw and roll turn about the same line. The two such cases have no roll,
    // which is how they come back.
    EXPECT_TRUE(Near(ToAngles(FromAngles(angles)), angles));
  }
}

TEST(MathTest, DirectionsTurnOntoEachOther) {
  const Vector3 from = Normalised({1, 2, 3});
  // The opposite direction leaves the axis open and the same direction needs no turn, so both are
  // special cases beside the ordinary one.
  for (const Vector3& to : {Normalised({-3, 1, 0.5f}), -from, from}) {
    EXPECT_TRUE(Near(FromTo(from, to) * from, to));
  }
  EXPECT_TRUE(Near(LookRotation({1, 1, 0}) * Forward, Normalised({1, 1, 0})));
  // Looking along the usual up direction leaves no sideways axis to derive from it.
  EXPECT_TRUE(Near(LookRotation(Up) * Forward, Up));
}

TEST(MathTest, InterpolationClampsAndTakesTheShorterWay) {
  EXPECT_EQ(Lerp(2.0f, 4.0f, 1.5f), 4);
  // The shorter way from 350 to 20 is 30 forwards, and half of it gives 365, which isn't wrapped
  // to 5. The other way round goes 30 back from 20.
  EXPECT_NEAR(LerpAngle(350, 20, 0.5f), 365, 1e-3f);
  EXPECT_NEAR(LerpAngle(20, 350, 0.5f), 5, 1e-3f);
  // An empty range gives 0 instead of dividing by zero.
  EXPECT_EQ(InverseLerp(3, 3, 5), 0);
  EXPECT_EQ(MoveTowards(1.0f, 0.0f, 5), 0) << "without overshoot";
  // Up to 2, down to 0 at 4, and up again to 1 at 5.
  EXPECT_NEAR(PingPong(5, 2), 1, 1e-6f);
  EXPECT_TRUE(AboutEqual(0, 1e-7f));
  // The tolerance grows with the numbers: half a unit is little beside a million.
  EXPECT_TRUE(AboutEqual(1e6f, 1e6f + 0.5f));
  EXPECT_FALSE(AboutEqual(1, 1.00001f));
}

// Stored replays depend on these very numbers.
TEST(RandomTest, NumbersNeverChange) {
  Random::Seed(7);
  std::vector<int> drawn;
  for (int i = 0; i < 6; ++i) drawn.push_back(Random::Range(0, 1000));
  EXPECT_EQ(drawn, (std::vector<int>{296, 978, 409, 887, 146, 547}));
  const float part = Random::Range(-1.0f, 1.0f);
  // The same seed has to bring back the whole sequence, and the float drawn after it too.
  Random::Seed(7);
  for (int i = 0; i < 6; ++i) EXPECT_EQ(Random::Range(0, 1000), drawn[static_cast<size_t>(i)]);
  EXPECT_EQ(Random::Range(-1.0f, 1.0f), part);
}

TEST(RandomTest, RangesKeepTheirBounds) {
  EXPECT_EQ(Random::Range(5, 5), 5);
  // A reversed range gives its first bound.
  EXPECT_EQ(Random::Range(5, 2), 5);
  int lowest = 10, highest = 0;
  for (int i = 0; i < 1000; ++i) {
    // Whole numbers leave out the upper bound, so 2 to 5 gives 2, 3 or 4, while floats may reach
    // theirs.
    const int drawn = Random::Range(2, 5);
    lowest = std::min(lowest, drawn);
    highest = std::max(highest, drawn);
    const float part = Random::Range(-1.0f, 1.0f);
    ASSERT_TRUE(part >= -1 && part <= 1);
  }
  EXPECT_EQ(lowest, 2);
  EXPECT_EQ(highest, 4);
  // The span of this range, 4294967295, is more than an int holds.
  EXPECT_GE(Random::Range(INT_MIN, INT_MAX), INT_MIN);
}

}  // namespace
