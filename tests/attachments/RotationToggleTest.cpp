/*
 * Swipes across an item that swings on a hinge and checks its angle and its deployed state. The
 * hinge rests at 10 degrees and HingeRot marks the 90 degrees it swings to. Which swipe opens it
 * depends on the side of the weapon its rail is on.
 */
#include "attachments/items/Attachment_RotationToggle.h"

#include "simulator/SimManager.h"
#include "support/ItemTest.h"

namespace {

class RotationToggleTest : public ItemTest {
 protected:
  RotationToggleTest() {
    hinge = Mark("Hinge", mesh, Zero, {10, 0, 0});
    Mark("HingeRot", mesh, Zero, {90, 0, 0});
    const auto toggle = touched->Add<Attachment_RotationToggle>();
    toggle->rotationObjectname = "Item";
    toggle->foldSound = click;
  }

  float Angle() const { return hinge->LocalAngles().x; }

  static constexpr Vector2 Below{0, -0.2f}, Above{0, 0.2f}, Behind{0.2f, 0}, Ahead{-0.2f, 0};
  Ref<SceneObject> hinge;
};

TEST_F(RotationToggleTest, SwingsAwayFromItsRailAndBackTowardsTheMuzzle) {
  const struct {
    Direction rail;
    Vector2 from, to;
  } cases[] = {
      {Direction::Up, Below, Above}, {Direction::Down, Above, Below}, {Direction::Left, Ahead, Behind}};
  for (const auto& [rail, from, to] : cases) {
    SCOPED_TRACE(static_cast<int>(rail));
    item->railDirection = rail;
    // Each case mounts a fresh copy, with the original switched off, so no swing or touch is
    // carried over from the case before.
    const auto box = Instantiate(touched, carrier);
    touched->SetActive(false);
    Mount();
    const auto swipes = [&](Vector2 start, Vector2 end, float reaches) {
      Hold({start, end});
      Frames(30);
      Drag({end, 3.0f * end});  // once, however far the finger goes
      Frames(30);
      EXPECT_NEAR(Angle(), reaches, 0.01f);
      EXPECT_EQ(item->isDeployed, reaches == 90);
    };
    // The wrong way does nothing, the right way opens, and repeating it changes nothing. The swipe
    // towards the muzzle closes it for every rail tested.
    swipes(to, from, 10);
    swipes(from, to, 90);
    swipes(from, to, 90);
    swipes(Behind, Ahead, 10);
    DestroyNow(box);
    touched->SetActive(true);
  }
  EXPECT_TRUE(Plays(click));
}

TEST_F(RotationToggleTest, ItemsThatGoWhileTheySwingLeaveTheWeaponOpenToTouches) {
  Mount();
  // Touches are locked during a swing, so removing the item before it ends has to release the
  // lock.
  Hold({Below, Above});
  EXPECT_TRUE(loop->inputLocked);
  Remove();
  EXPECT_FALSE(loop->inputLocked);
}

}  // namespace
