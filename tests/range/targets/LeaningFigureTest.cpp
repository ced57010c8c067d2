/*
 * Raises figures in front of a wall and checks, while they rise and while they fall, that their
 * backs reach the wall without sinking into it.
 */
#include "range/targets/LeaningFigure.h"

#include "range/targets/TargetTest.h"

namespace {

class LeaningFigureTest : public TargetTest {};

TEST_F(LeaningFigureTest, PeopleLeanOnWhatStandsBehindThem) {
  constexpr float Wall = 9.4f;
  const auto wall = NewObject("Wall");
  wall->Retag("Impact_Concrete");
  // The wall is 1 deep, so a centre half a unit short of Wall puts the face towards the figure at
  // 9.4.
  wall->SetPosition({0, 1, Wall - 0.5f});
  wall->Add<BoxCollider>()->SetSize({4, 2, 1});
  for (const char* path : {"RangeTargets/Target_Wendle", "RangeTargets/Default/Target_Default_Civilian"}) {
    const auto target = Raise(path);
    const auto strut = target->object->Find("TargetStrut"), figure = strut->Find("Target/Figure");
    const auto expectToLean = [&](const char* when) {
      float farthest = 10;
      for (int i = 0; i < 20; ++i) {
        Frames(1, 0.02);
        // Follows a point behind the shoulders and keeps its smallest z, the farthest it got
        // towards the wall in 0.4 seconds.
        farthest = std::min(farthest, figure->ToWorld({0, 1.7f, -0.1f}).z);
      }
      EXPECT_NEAR(farthest, Wall, 0.06f) << path << when;
    };
    expectToLean(" rises");
    EXPECT_NEAR(figure->UpDirection().y, 1, 0.001f) << path;
    target->TargetDrop();
    expectToLean(" falls");
    EXPECT_GT(AngleBetween(strut->UpDirection(), Up), 80) << "where he is hit";
    Pass(0.2f);
  }
}

}  // namespace
