// The mechanisms that only one weapon has, each worked by a finger.
#include "PartsTest.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/parts/M1GARAND_MagazineLogic.h"
#include "simulator/parts/M3Parts.h"
#include "simulator/parts/MGLParts.h"
#include "simulator/parts/MP40_SlideLogic.h"
#include "simulator/parts/Striker_Trigger.h"

namespace {

// Each mechanism's own component is added to the object it works on, next to the marks it moves.
// Along and Angle read world values, which equal the marked ones because the roots that matter
// here stand unturned at the origin.
class MechanismsTest : public PartsTest {
 protected:
  static float Along(std::string_view part) { return Find(part)->Position().z; }
  static float Angle(std::string_view part) { return Find(part)->Angles().z; }
  bool IsSafe() const { return manager->safetyProperties.safetyEngaged; }
  SlidePosition Slide() const { return manager->slideClass.position; }

  // A second tone beside click, for weapons that make two different sounds.
  const Shared<Sound> clack = Sound::Tone(500, 0.1f);
};

// The cover and the lever lie 1.5 apart so that a drag meets just one of them. The cover doubles
// as the safety: while it is closed the safety is on and pulling the lever does nothing.
TEST_F(MechanismsTest, ALeverCocksTheWeaponWhileItsCoverIsOpen) {
  constexpr float Cover = 1.5f, Lever = 0;
  BuildParts([&] {
    Touchable("C_EjectionCover", Cover)->Add<M3_EjectionCover>();
    Touchable("C_Lever", Lever)->Add<M3_CockingLever>();
    const auto cover = Mark("Z_EjectionCoverRoot", marks), lever = Mark("Z_M3LeverRoot", marks);
    Mark("Z_EjectionCover", cover);
    Mark("Z_EjectionCoverMaxRot", cover, Zero, {0, 0, 250});
    Mark("Z_Lever", lever);
    Mark("Z_LeverMaxRot", lever, Zero, {0, 0, 340});
    const auto bolt = Mark("Z_BoltRoot", marks);
    Mark("Z_Bolt", bolt, {0, 0, -0.3f});
    Mark("Z_BoltMax", bolt, {0, 0, -0.2f});
    manager->safetyProperties.safetyEngaged = true;
    manager->slideClass.soundExtended = click;
    manager->slideClass.leverToggleSound = clack;
  });
  const auto pull = [&] { Drag({{Lever, 0}, {Lever - 0.4f, 0}}); };
  pull();
  EXPECT_EQ(Slide(), SlidePosition::Returned);

  Drag({{Cover, 0}, {Cover, 0.2f}});
  Frames(10);
  EXPECT_NEAR(Angle("Z_EjectionCover"), 250, 0.01f);
  EXPECT_FALSE(IsSafe());
  EXPECT_TRUE(Plays(clack));

  // Half of the pull that cocks the weapon. The bolt moves with the lever but goes back to -0.3 on
  // release, whereas the full pull leaves it at -0.2.
  Hold({{Lever, 0}, {Lever - 0.2f, 0}});
  EXPECT_NEAR(Angle("Z_Lever"), 349, 0.1f);
  EXPECT_NEAR(Along("Z_Bolt"), -0.253f, 0.001f);
  LetGo();
  EXPECT_NEAR(Along("Z_Bolt"), -0.3f, 0.001f) << "it wasn't caught";
  pull();
  EXPECT_EQ(Slide(), SlidePosition::Extended);
  EXPECT_TRUE(Plays(click));
  // The lever and the closed cover rest at 359 degrees, one short of the full turn, and not at the
  // 0 they were marked with.
  EXPECT_NEAR(Angle("Z_Lever"), 359, 0.01f);
  EXPECT_NEAR(Along("Z_Bolt"), -0.2f, 0.01f);

  Drag({{Cover, 0}, {Cover, -0.2f}});
  Frames(10);
  EXPECT_NEAR(Angle("Z_EjectionCover"), 359, 0.01f);
  EXPECT_TRUE(IsSafe());
}

// The handle's angle decides what a pull does: at 10 degrees the bolt is held, at 50 it slides, at
// 90 it is locked and the safety is on. Each drag starts where the last one left the handle, so
// changing one step moves the start of the next.
TEST_F(MechanismsTest, AnOpenBoltLocksByItsHandle) {
  BuildParts([&] {
    Touchable("C_Slide")->Add<MP40_SlideLogic>();
    const auto root = Mark("Z_MP40SlideRoot", marks);
    Mark("Z_SlideP1", root, Zero, {0, 0, 10});
    Mark("Z_SlideP2", root);
    Mark("Z_SlideP1_Max", root, {0, 0, 0.4f});
    Mark("Z_SlideP2_Max", root, {0, 0, 0.1f});
    Mark("Z_SlideCock", root, {0, 0, 0.3f});
    Mark("Z_SlideRot", root, Zero, {0, 0, 50});
    Mark("Z_LockRotation", root, Zero, {0, 0, 90});
  });
  manager->ammoCurrent = 5;
  const auto standsAt = [&](float bolt, float angle) {
    EXPECT_NEAR(Along("Z_SlideP1"), bolt, 0.001f);
    EXPECT_NEAR(Angle("Z_SlideP1"), angle, 0.01f);
  };
  Drag({{0, 0}, {0.4f, 0}});
  standsAt(0, 10);

  Drag({{0, 0}, {0, -0.15f}});
  standsAt(0, 50);
  // The finger draws the bolt past the cocking place at 0.3, while the second part stops at its
  // own limit of 0.1. On release the bolt settles back to 0.3 and the second part returns to 0.
  Hold({{0, 0}, {0.35f, 0}});
  EXPECT_NEAR(Along("Z_SlideP2"), 0.1f, 0.001f);
  LetGo();
  standsAt(0.3f, 50);
  EXPECT_EQ(Slide(), SlidePosition::Extended);
  EXPECT_EQ(Along("Z_SlideP2"), 0);

  // Goes beyond the end at 0.4 and then upwards, because the lock is reached only from the far
  // end. Turning the handle down again lets the bolt fall back to 0.3.
  Drag({{0.3f, 0}, {0.45f, 0}, {0.45f, 0.15f}});
  standsAt(0.4f, 90);
  EXPECT_TRUE(IsSafe());
  Drag({{0.4f, 0}, {0.4f, -0.15f}});
  standsAt(0.3f, 50);
  EXPECT_FALSE(IsSafe());

  // Pushing the cocked bolt forward sends it home and chambers a round, so 5 becomes 4. The handle
  // keeps its 50 degrees.
  Drag({{0.3f, 0}, {0.1f, 0}});
  standsAt(0, 50);
  EXPECT_EQ(Slide(), SlidePosition::Returned);
  EXPECT_EQ(manager->receiverProperties.chamberState, ChamberState::Loaded);
  EXPECT_EQ(manager->ammoCurrent, 4);
}

TEST_F(MechanismsTest, ADrumTurnsWithEachShotAndFillsItselfAfterTheLast) {
  weapon->characteristics->capacity = 3;
  BuildParts([&] {
    Touchable("C_AttachmentTrigger")->Add<Striker_Trigger>();
    Mark("Z_Magazine", marks);
    model->Get<Animation>()->Add(
        Shared<Clip>::Make(Clip{.name = "Fire", .length = 0.05f, .events = {{0.02f, "EjectAndChamber"}}}));
    AddClip("Striker_SimLoad_copy", 0.5f);
    manager->fireSounds.empty = click;
    manager->fireSounds.emptyFireSound = clack;
  });
  // Returns the drum's angle once the shot's clip is over: the clip lasts 0.05 s and the 30 frames
  // after the release outlast it.
  const auto pull = [&] {
    Hold({{0, 0}});
    LetGo(30);
    return Find("Z_Magazine")->Angles().x;
  };
  // The chamber has not been loaded yet, so this pull clicks, fires nothing and must not leave the
  // weapon firing.
  pull();
  EXPECT_FALSE(manager->isFiring) << "the finger has left the trigger";
  EXPECT_TRUE(Plays(click));
  EXPECT_EQ(manager->shotsFired, 0);

  manager->receiverProperties.chamberState = ChamberState::Loaded;
  // The first shot leaves the drum at 0 and each later one adds 30 degrees. The chambered round
  // and the capacity of 3 make four shots, so the fourth ends at 90 and starts the refill, with
  // the input locked meanwhile.
  for (const int turned : {0, 30, 60}) EXPECT_NEAR(pull(), turned, 0.01f);
  EXPECT_FALSE(Plays(clack));
  EXPECT_NEAR(pull(), 90, 0.01f);
  EXPECT_TRUE(Plays(clack));
  EXPECT_EQ(manager->shotsFired, 4);
  EXPECT_EQ(Playing(), "Striker_SimLoad_copy");
  EXPECT_TRUE(loop->inputLocked);
  Frames(45);
  EXPECT_FALSE(loop->inputLocked);
  EXPECT_EQ(manager->ammoCurrent, 3);
  // The refill brings back the rounds but this test loads the chamber itself. The drum then begins
  // at 0 again.
  manager->receiverProperties.chamberState = ChamberState::Loaded;
  EXPECT_NEAR(pull(), 0, 0.01f);

  manager->slideClass.position = SlidePosition::Extended;
  control->Broadcast("CheckForShotgunReload");
  Frames(60);
  EXPECT_EQ(manager->ammoCurrent, 2) << "one goes into the open chamber";
}

// The catch, the cylinder and the trigger lie 2 apart along x, so each drag meets one of them.
TEST_F(MechanismsTest, AGrenadeLauncherFiresEachChamberOnce) {
  constexpr float Catch = 2, Cylinder = 0, Trigger = -2;
  BuildParts([&] {
    Touchable("C_MagRelease", Catch)->Add<MGL_MagRelease>();
    const auto cylinder = Touchable("C_MGLMagazine", Cylinder);
    // Twice as tall as wide, so that a swing of 0.9 centred on the cylinder stays on its collider.
    cylinder->Get<BoxCollider>()->SetSize({1, 2, 1});
    cylinder->Add<MGL_Magazine>();
    Touchable("C_Trigger", Trigger)->Add<MGL_Trigger>();
    Mark("Z_MagRelease", marks, {0, 0, Catch});
    Mark("Z_MagReleaseEngaged", marks, {0, 0, Catch - 0.1f});
    Mark("Z_Magazine", Mark("Z_MagazineHinge", marks));
    const auto shells = Mark("Shells", marks);
    for (int i = 0; i < 6; ++i) Mark(fmt::format("Grenade{}", i), Mark("Chamber", shells));
    manager->fireSounds.empty = click;
  });
  // Returns the running total and not the shots of this pull, so a refused pull gives the same
  // number as before.
  const auto shots = [&] {
    Hold({{Trigger, 0}});
    LetGo(20);
    return manager->shotsFired;
  };
  const auto hinge = [] { return Find("Z_MagazineHinge")->Angles().x; };
  const auto moveCatch = [&](float way) { Drag({{Catch, 0}, {Catch + way, 0}}); };
  const auto swing = [&](float way) {
    Drag({{Cylinder, -way / 2}, {Cylinder, way / 2}});
    Frames(15);
  };
  EXPECT_EQ(shots(), 1);
  // The second grenade goes first, so the order of firing does not begin with the first child of
  // Shells.
  EXPECT_FALSE(Find("Grenade1"));
  EXPECT_TRUE(Find("Grenade0"));

  swing(0.9f);
  EXPECT_EQ(hinge(), 0) << "the catch holds it";
  // The finger moves 0.2 but the catch stops at its engaged mark, 0.1 away. From here on the
  // trigger is refused and the cylinder can swing to 90 degrees.
  moveCatch(-0.2f);
  EXPECT_NEAR(Along("Z_MagRelease"), Catch - 0.1f, 0.001f);
  EXPECT_EQ(shots(), 1);
  swing(0.9f);
  EXPECT_NEAR(hinge(), 90, 0.01f);
  EXPECT_FALSE(manager->attachmentsInteractive);
  moveCatch(0.2f);
  EXPECT_NEAR(Along("Z_MagRelease"), Catch - 0.1f, 0.001f) << "held while it is open";
  swing(-0.9f);
  EXPECT_NEAR(hinge(), 0, 0.01f);
  moveCatch(0.2f);

  manager->safetyProperties.safetyEngaged = true;
  EXPECT_EQ(shots(), 1);
  manager->safetyProperties.safetyEngaged = false;
  // Neither the open catch nor the safety has used up a chamber, so five shots remain. The last
  // pull finds no grenade, clicks and leaves the total at 6.
  for (const int fired : {2, 3, 4, 5, 6, 6}) EXPECT_EQ(shots(), fired);
  EXPECT_TRUE(Plays(click));
}

// No finger is needed here: the broadcast that ends a clip reload does the work. The slide is
// forced back first, so that there is a bolt to close. One of the 8 rounds goes into the chamber,
// which leaves 7.
TEST_F(MechanismsTest, AClipClosesTheBoltOnItsFirstRound) {
  BuildParts([&] {
    model->Add<M1GARAND_MagazineLogic>();
    const auto root = Mark("Z_SlideRoot", marks);
    Mark("Z_Slide", root);
    Mark("Z_SlideMax", root, {0, 0, 1});
  });
  manager->ammoCurrent = 8;
  manager->slideClass.logicController->ForceSlidePosition(SlidePosition::Extended);
  manager->receiverProperties.isFeeding = true;
  control->Broadcast("StripperReloadComplete");
  EXPECT_EQ(manager->ammoCurrent, 7);
  EXPECT_EQ(Slide(), SlidePosition::Returned);
  EXPECT_EQ(Along("Z_Slide"), 0);
  EXPECT_EQ(manager->receiverProperties.chamberState, ChamberState::Loaded);
  EXPECT_TRUE(manager->receiverProperties.roundFed);
}

}  // namespace
