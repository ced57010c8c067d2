/*
 * Pulls magazines, shells and clips out of or into a weapon with a finger and follows the reload
 * that results. BuildMagazine makes the magazine, its threshold, its release and short clips for
 * the animations, then leaves 3 rounds in the weapon. A completed generic reload brings 30, so the
 * count alone tells whether one took place. The told object counts the reloads and clips that were
 * reported. After letting go, a test runs Reloading frames before it looks at the result.
 */
#include "PartsTest.h"
#include "state/WeaponEnums.h"

namespace {

class MagazineTest : public PartsTest {
 protected:
  // With a magazine that is out beyond 0.35 from its place.
  void BuildMagazine(
      MagazineType type, std::string_view marker, Vector3 threshold,
      const std::function<void()>& more = [] {}) {
    // more() runs after the magazine is marked and its type is set, so it can move the one and add
    // to the other. Types that are not pulled past a threshold pass Zero for it.
    BuildParts([&] {
      Touchable("C_Magazine");
      const auto root = NewObject("Z_MagazineRoot", marks);
      magazine = Mark(marker, root);
      Mark("Z_MagThreshold", root, threshold);
      release = Mark("Z_MagazineRelease", root);
      Mark("Z_MagazineReleaseRot", root, Zero, {0, 0, 20});
      for (const char* clip : {"Reload1", "Reload2", "Reload3", "MagTilt", "MagEject", "StripLoad"}) {
        AddClip(clip, 0.1f);
      }
      manager->reloadProperties.magazineType = type;
      manager->soundMagOut = out;
      manager->soundMagIn = in;
      more();
    });
    manager->ammoCurrent = 3;
  }

  static constexpr int Reloading = 90;  // frames

  Ref<SceneObject> magazine, release;
  // Two different tones, so that Plays can tell coming out from going in.
  const Shared<Sound> out = Sound::Tone(100, 0.1f), in = Sound::Tone(200, 0.1f);
};

// The same sequence runs for a magazine that leaves downwards, upwards and sideways. Distances are
// measured along the way out, which keeps the numbers equal for all three.
TEST_F(MagazineTest, AMagazineComesOutOnItsOwnWay) {
  const struct {
    const char* marker;
    Vector3 way;  // out; the finger is seen from above when it goes across
  } cases[] = {{"Z_Magazine", {0, -1, 0}}, {"Z_MagazineTop", {0, 1, 0}}, {"Z_SideMagazine", {1, 0, 0}}};
  for (const auto& [marker, way] : cases) {
    SCOPED_TRACE(marker);
    BuildMagazine(MagazineType::Generic, marker, way * 0.35f);
    const bool isAcross = way.x != 0;
    // The touched point lies half a unit from the magazine's centre towards the camera, 10 * 0.05,
    // since the finger meets the side that faces it.
    const Vector3 eye = isAcross ? Vector3(0, 10, 0) : Vector3(10, 0, 0), touched = eye * 0.05f;
    SimManager::simCamera->object->SetPosition(eye);
    // When the camera looks straight down, Up is parallel to its view and can't serve as the upper
    // edge, so Forward takes its place.
    SimManager::simCamera->object->LookAt(Zero, isAcross ? Forward : Up);
    const auto moveTo = [&](float along) {
      // The finger takes 5 frames to arrive and 6 are run, which leaves the magazine one frame to
      // catch up.
      finger.MoveTo(PixelOf(touched + way * along), 5);
      Frames(6);
      return glm::dot(magazine->LocalPosition(), way);
    };
    finger.Press(PixelOf(touched));
    Frames(3);
    EXPECT_EQ(moveTo(0.2f), 0) << "it sits tight";
    EXPECT_FALSE(Plays(out));
    moveTo(0.3f);
    EXPECT_TRUE(Plays(out));
    // The way counts from where the magazine came loose, near 0.3, so a finger at 0.5 has drawn it
    // 0.2. That is short of the 0.35 threshold and it snaps back.
    EXPECT_NEAR(moveTo(0.5f), 0.2f, 0.06f);
    LetGo();
    EXPECT_EQ(magazine->LocalPosition(), Zero) << "not far enough";
    EXPECT_EQ(manager->ammoCurrent, 3);

    finger.Press(PixelOf(touched));
    Frames(3);
    // It has to be loosened at 0.3 first; from there 0.8 draws it about 0.5, past the threshold.
    moveTo(0.3f);
    EXPECT_GT(moveTo(0.8f), 0.35f);
    EXPECT_EQ(release->Angles().z, 20);
    EXPECT_FALSE(Plays(in));
    // The finger goes beyond the place of rest, but the magazine stops at 0.
    EXPECT_EQ(moveTo(-0.1f), 0);
    EXPECT_TRUE(Plays(in)) << "pushed back in";
    // Still the same press: what counts is where the magazine is at the release, not that it was
    // out before.
    moveTo(0.8f);
    moveTo(0.5f);
    LetGo();
    EXPECT_EQ(release->Angles().z, 0) << "nearly in, where it snaps home";

    finger.Press(PixelOf(touched));
    Frames(3);
    moveTo(0.3f);
    moveTo(0.8f);
    LetGo(20);
    EXPECT_GT(glm::length(magazine->LocalPosition()), 2) << "it falls";
    Frames(Reloading);
    EXPECT_EQ(magazine->LocalPosition(), Zero);
    EXPECT_EQ(magazine->LocalAngles(), Zero);
    EXPECT_EQ(release->Angles().z, 0);
    EXPECT_EQ(manager->ammoCurrent, 30);
    // One reload for the whole row, so the pulls that were pushed in or snapped home reported
    // none.
    EXPECT_EQ(told->reloads, 1);
    EXPECT_FALSE(loop->inputLocked);
  }
}

// The finger moves straight down while the threshold lies 0.4 down and 0.1 along z, so the
// magazine must keep the slope 0.1 / 0.4 = 0.25. It rests away from the origin, which would show a
// way measured from there.
TEST_F(MagazineTest, ASlantedMagazineLeavesAlongItsSlant) {
  const Vector3 rest{0, 0.1f, 2};
  BuildMagazine(MagazineType::Generic, "Z_Magazine", rest + Vector3(0, -0.4f, -0.1f), [&] {
    manager->reloadProperties.angleDropTowardThreshold = true;
    magazine->SetLocalPosition(rest);
  });
  Hold({{0, 0}, {0, -0.3f}, {0, -0.8f}});
  const Vector3 way = magazine->LocalPosition() - rest;
  EXPECT_LT(way.y, -0.3f);
  EXPECT_NEAR(way.z / way.y, 0.25f, 0.001f);
}

TEST_F(MagazineTest, ItCanBeReachedOnlyUnderAnOpenCover) {
  BuildMagazine(MagazineType::Generic, "Z_Magazine", {0, -0.35f, 0}, [this] {
    NewObject("Z_TopLidRoot", marks);
    Touchable("C_Lid", 3);
    AddClip("ReloadOpen", 0.5f);
    AddClip("ReloadClose", 0.5f);
  });
  const auto takesOut = [this] {
    Drag({{0, 0}, {0, -0.3f}, {0, -0.8f}});
    Frames(Reloading);
    // Clears the count as it reads it, so each call judges only its own pull.
    return std::exchange(told->reloads, 0) == 1;
  };
  EXPECT_FALSE(takesOut());
  Drag({{3, 0}, {3, 0.2f}});
  EXPECT_FALSE(Playing() == "ReloadOpen") << "a short swipe";
  // A swipe of 0.4 is enough to open the cover, but weaponIsOpen waits for the half-second clip,
  // which the 40 frames outlast. Closing takes a sideways drag; a downward one leaves the cover
  // open.
  Drag({{3, 0}, {3, 0.4f}});
  EXPECT_FALSE(manager->weaponIsOpen) << "still on its way";
  Frames(40);
  EXPECT_TRUE(manager->weaponIsOpen);
  EXPECT_TRUE(takesOut());
  Drag({{3, 0}, {3, -0.4f}});
  Frames(40);
  EXPECT_TRUE(manager->weaponIsOpen) << "it is swung back towards the butt";
  Drag({{3, 0}, {3.4f, 0}});
  Frames(40);
  EXPECT_FALSE(manager->weaponIsOpen || takesOut());
}

TEST_F(MagazineTest, AHingedMagazineIsRockedOutAndIn) {
  BuildMagazine(MagazineType::Hinged, "Z_Magazine", Zero, [this] {
    manager->reloadProperties.ejectDirection = Direction::Up;
    manager->reloadProperties.resetDirection = Direction::Down;
  });
  // Up is the way out and Down the way back. Both happen in one press, so the magazine is in again
  // at the release and the 3 rounds stay. The second drag lets go while it is out.
  Hold({{0, 0}, {0, 0.3f}, {0, -0.1f}});
  LetGo(Reloading);
  EXPECT_EQ(manager->ammoCurrent, 3) << "out and in again";
  Drag({{0, 0}, {0, 0.3f}});
  Frames(Reloading);
  EXPECT_EQ(manager->ammoCurrent, 30);
}

// The shells can be touched only while a reload is due. Emptying the weapon and broadcasting the
// check enables their collider and restricts other input; filling it to the capacity of 5 undoes
// both.
TEST_F(MagazineTest, AnEmptyShotgunTakesShellAfterShell) {
  weapon->characteristics->capacity = 5;
  BuildMagazine(MagazineType::Shotgun, "Z_Shells", Zero);
  const auto collider = Find("C_Magazine")->Get<BoxCollider>();
  EXPECT_FALSE(collider->IsEnabled());
  manager->ammoCurrent = 0;
  control->Broadcast("CheckForShotgunReload");
  EXPECT_TRUE(collider->IsEnabled() && manager->isInputRestricted);
  finger.Press(On({0, 0}));
  Frames(3);
  finger.MoveTo(On({0, 0.3f}), 5);
  // Waits for the first shell, at most 60 frames, and then lets go. The count must stay at 1, so a
  // release ends the loading after the shell in hand.
  for (int frame = 0; manager->ammoCurrent == 0 && frame < 60; ++frame) Frames();
  LetGo(60);
  EXPECT_EQ(manager->ammoCurrent, 1);

  // Another screen switches all colliders off and on again.
  control->Broadcast("EnableSimTriggers", false);
  control->Broadcast("EnableSimTriggers", true);
  Hold({{0, 0}, {0, 0.3f}});
  Frames(200);
  LetGo();
  EXPECT_EQ(manager->ammoCurrent, 5);
  EXPECT_FALSE(collider->IsEnabled() || manager->isInputRestricted || loop->inputLocked);
  // Switching the colliders on must not bring back that of a full weapon.
  control->Broadcast("EnableSimTriggers", true);
  EXPECT_FALSE(collider->IsEnabled());
}

TEST_F(MagazineTest, AClipStripsIntoTheOpenAction) {
  BuildMagazine(MagazineType::Stripper, "Z_Magazine", Zero);
  EXPECT_FALSE(magazine->IsActive());
  manager->ammoCurrent = 0;
  // Enabling the colliders doesn't make the clip usable. It stays hidden until DisplayStripper
  // shows it and locks the slide open.
  control->Broadcast("EnableSimTriggers", true);
  Drag({{0, 0}, {0, -0.3f}});
  EXPECT_EQ(told->clips, 0) << "the action is closed";
  control->Broadcast("DisplayStripper");
  Frames(10);
  EXPECT_TRUE(magazine->IsActive() && manager->slideClass.slideLocked);
  const Vector3 overTheAction{0, 0.3f, 0.1f};  // where its own animation brings it
  magazine->SetLocalPosition(overTheAction);
  // A touch without movement must leave the clip where it is and not pull it back to its marked
  // place.
  Hold({{0, 0}});
  LetGo();
  EXPECT_EQ(magazine->LocalPosition(), overTheAction);
  Hold({{0, 0}, {0, -0.3f}});
  LetGo(60);
  EXPECT_FALSE(magazine->IsActive() || manager->slideClass.slideLocked);
  EXPECT_EQ(manager->ammoCurrent, 30);
  EXPECT_EQ(told->clips, 1);
  EXPECT_EQ(told->reloads, 1);
}

}  // namespace
