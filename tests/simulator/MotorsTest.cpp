/*
 * Runs a swinging and a sliding motor through simulated time and compares where they are at each
 * quarter of a second with a written path. Path does the stepping and sampling, and each test
 * hands it a reader for the one coordinate that matters. As the samples are rounded to hundredths,
 * whole paths can be compared exactly.
 */
#include "simulator/parts/Motors.h"

#include "support/SceneTest.h"

namespace {

class MotorsTest : public SceneTest {
 protected:
  // Where it is after each quarter of a second.
  template <typename Read>
  static std::vector<float> Path(int quarters, const Read& read) {
    std::vector<float> path;
    for (int i = 0; i < quarters; ++i) {
      Frames(i == 0 ? 2 : 1, i == 0 ? 0.125 : 0.25);
      path.push_back(std::round(read() * 100) / 100);
    }
    return path;
  }
};

}  // namespace

TEST_F(MotorsTest, ASwingTurnsBackAtItsLimits) {
  const struct {
    bool endless, pingPong;
    float speed, delay;
    // At 40 degrees a second each sample is 10 degrees on. A pause of 0.6 s fills three samples,
    // as they are 0.25 s apart.
    std::vector<float> path;
  } cases[] = {
      {true, true, 40, 0, {10, 20, 30, 20, 10, 0, -10, -20, -30, -20, -10}},
      {false, true, 40, 0, {10, 20, 30, 20, 10, 0, -10, -20, -30, -30, -30}},
      {false, true, -40, 0, {-10, -20, -30, -20, -10, 0, 10, 20, 30, 30, 30}},
      {true, true, 40, 0.6f, {10, 20, 30, 30, 30, 30, 20, 10}},
      {true, false, 40, 0, {10, 20, 30, 40, 50}},
      {false, false, 40, 0, {10, 20, 30, 30, 30}},
  };
  for (const auto& each : cases) {
    const auto swing = NewObject("Swing")->Add<Motor_RotateSpecial>();
    swing->endless = each.endless, swing->pingPong = each.pingPong;
    swing->speed = each.speed, swing->reversalDelay = each.delay;
    const auto path = Path(static_cast<int>(each.path.size()), [&] {
      // An angle of 350 stands for -10 here.
      const float angle = swing->object->LocalAngles().z;
      return angle > 180 ? angle - 360 : angle;
    });
    EXPECT_EQ(path, each.path);
    DestroyNow(swing->object);
  }
}

TEST_F(MotorsTest, ASliderPausesAtItsEnds) {
  const auto slider = NewObject("Slider", NewObject("Rail"))->Add<Motor_Slider>();
  // Turned by 90 degrees about y, it slides along the world's x.
  slider->object->SetLocalAngles({0, 90, 0});
  slider->maxSpeed = 2, slider->maxDistance = 1, slider->reversalDelay = 0.6f;
  const auto path = Path(9, [&] { return slider->object->Position().x; });
  EXPECT_EQ(path, (std::vector<float>{0.5f, 1, 1, 1, 1, 0.5f, 0, 0, 0}));
}
