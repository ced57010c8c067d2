/*
 * Lets a grenade fly and checks whom its blast reaches and how long its object lives, with and
 * without something to hit.
 */
#include "range/weapon/GrenadeLogic.h"
#include "support/RangeWeaponTest.h"

class GrenadeTest : public RangeWeaponTest {
 protected:
  Ref<SceneObject> Launch() {
    const auto grenade = NewObject("Grenade");
    grenade->Add<RigidBody>();
    grenade->Add<BoxCollider>();
    grenade->Add<GrenadeLogic>();
    return grenade;
  }
};

TEST_F(GrenadeTest, BlowsUpWhatStandsAroundThePlaceThatItHits) {
  DebugMode::SwitchDebugging(true);
  AddWall("Wall", 20);
  const auto near = AddWall("Misc", 18, {1, 1, 1}), far = AddWall("Fruit", 18, {1, 1, 1});
  near->SetPosition({3, 0, 18});
  far->SetPosition({6, 0, 18});
  const auto body = near->Add<RigidBody>();
  // Without gravity or a push from elsewhere, the speed upwards and sideways checked below can
  // come only from the blast.
  body->usesGravity = false;
  const auto grenade = Launch();
  Frames(3);
  EXPECT_TRUE(Logged("HitTag is Misc"));
  EXPECT_FALSE(Logged("HitTag is Fruit"));
  EXPECT_GT(body->velocity.x, 0);
  EXPECT_GT(body->velocity.y, 0);
  // The grenade outlives its hit: it is still there after 173 frames and gone after 193.
  Frames(170);
  EXPECT_TRUE(grenade);
  Frames(20);
  EXPECT_FALSE(grenade);
}

TEST_F(GrenadeTest, IsGoneWhenItHitNothing) {
  const auto grenade = Launch();
  Frames(120);
  EXPECT_FALSE(grenade);
}
