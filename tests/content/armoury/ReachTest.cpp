// Whether a finger meets every part of every weapon that it can move.
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "support/WeaponTest.h"

namespace {

// Degrees.
struct View {
  // A yaw of 180 looks at the opposite side, and down is taken off an upright 90 degrees, so 30
  // sets the pivot to 60.
  float yaw, down = 0;
};
constexpr View OneSide{0}, OtherSide{180};

class Reach : public SimulatedWeaponTest {
 protected:
  // The ray goes through the pixel where the box's centre appears, and what it hits has to be the
  // box's own object. Something else in front therefore hides the box, even if its collider is in
  // order.
  static bool IsReached(const Ref<BoxCollider>& box, View view) {
    Find("CenterPivot")->SetAngles({0, view.yaw, 0});
    Find("UpDownPivot")->SetLocalAngles({0, 0, 90 - view.down});
    // The pivots have to carry the camera along before it is asked for a pixel.
    Frames();
    const auto eye = Find("Main Camera")->Get<Camera>();
    const Vector2 pixel = eye->WorldToScreen(box->object->ToWorld(box->Centre()));
    const auto hit = Physics::Cast(eye->ScreenRay(pixel), 200);
    return hit && hit->collider->object == box->object;
  }
  // From a side, or around the weapon a little from above.
  static bool IsReached(const Ref<BoxCollider>& box) {
    return std::ranges::any_of(
        std::vector<View>{OneSide, OtherSide, {40, 30}, {140, 30}, {220, 30}, {320, 30}},
        [&](View view) { return IsReached(box, view); });
  }
};

TEST_F(Reach, ComesToAllThatMoves) {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate) continue;
    SCOPED_TRACE(weapon->shortNameOfItem);
    Assemble(weapon);
    for (const auto& box : control->GetAllBelow<BoxCollider>(false)) {
      if (!box->IsEnabled() || !box->object->Tag().ends_with("Collider")) continue;
      EXPECT_TRUE(IsReached(box)) << box->object->Name();
    }
    if (Find("Z_SlideReleaseRoot")) {
      const auto slide = control->Get<SimWeaponManager>()->slideClass.logicController;
      slide->ForceSlidePosition(SlidePosition::Extended);
      slide->HandleSlideRelease();
      const auto lever = Find("C_SlideRelease");
      ASSERT_TRUE(lever);
      for (const View side : {OneSide, OtherSide}) {
        // Each side has to reach the lever by itself, whereas one of six views is enough for the
        // other colliders.
        EXPECT_TRUE(IsReached(lever->Get<BoxCollider>(), side)) << "from " << side.yaw << " degrees";
      }
    }
    DestroyNow(control);
    Frames();
  }
}

}  // namespace
