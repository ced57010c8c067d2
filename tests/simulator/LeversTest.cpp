/*
 * Works a weapon's hammer, safety, selectors, sights, handle and sliding trigger with a finger and
 * checks where the parts come to rest. Each test marks the moving part together with the poses it
 * can take, under the names that the part logic looks for. The poses differ in one coordinate or
 * angle, so a single number tells which one the part has reached. Touches go through Tap, Drag or
 * Hold, and the result is read both from the part and from the manager's state. A build must come
 * before them, because it makes the parts they touch.
 */
#include "PartsTest.h"
#include "game/RangeGunHandler.h"
#include "simulator/parts/Famas_BurstToggle.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/LogicSpringSlide.h"
#include "state/Tuning.h"
#include "support/Given.h"

namespace {

class LeversTest : public PartsTest {
 protected:
  // Finds the collider anew for each tap, so the finger still hits a lever whose collider has
  // moved with it.
  void Tap(std::string_view collider) {
    finger.Press(PixelOf(Find(collider)));
    Frames(5);  // however long it is held, it is one step
    LetGo(3);
  }

  // The hammer rests at 20 degrees and is cocked at 80, which puts the half-cock notch at 50.
  // Touching C_Slide adds a slide with a way of 0.5 as well, for the test where the slide does the
  // cocking.
  void BuildHammer(std::string_view touched = "C_Hammer") {
    BuildParts([&] {
      Touchable(touched);
      const auto root = Mark("Z_HammerRoot", marks, Zero, {0, 90, 0});
      hammer = Mark("Z_Hammer", root, Zero, {0, 0, 20});
      Mark("Z_HammerDown", root, Zero, {0, 0, 80});
      if (touched != "C_Slide") return;
      const auto slide = NewObject("Z_SlideRoot", marks);
      Mark("Z_Slide", slide);
      Mark("Z_SlideMax", slide, {0, 0, 0.5f});
    });
    manager->hammerClass.cockSound = click;
  }
  // Local angles leave out the 90 degree turn of the root, so the numbers compare directly with
  // the marks.
  float HammerAngle() const { return hammer->LocalAngles().z; }

  // A safety whose lever has three positions.
  void BuildSafety(const std::vector<SafetyFunctions>& functions) {
    BuildParts([&] {
      Touchable("C_Safety");
      const auto root = NewObject("Z_SafetyRoot", marks);
      // The places lie at z 0, 1 and 2, so the lever's z is the index of its position. The
      // functions are passed separately and may be fewer than three.
      for (int i = 0; i < 3; ++i) Mark(fmt::format("Z_Safety{}", i), root, {0, 0, float(i)});
      Mark("Z_SafetyLever", root);
      manager->safetyProperties.safetyStates = functions;
    });
  }

  Ref<SceneObject> hammer;
};

// The hammer is judged after the release. Short of half-way it falls back to 20; past it, it stays
// at 50 only if it can half-cock. A full pull is kept at 80, unless the hammer is disengaged: then
// it clicks and still falls, even with a notch to catch it.
TEST_F(LeversTest, AHammerFallsUnlessItIsCocked) {
  const struct {
    const char* what;
    float pull;
    bool halfCocks, disengaged;
    float rests;
    HingeState state;
    bool clicks;
  } cases[] = {
      {"a little", -0.05f, true, false, 20, HingeState::Up, false},
      {"past half-way", -0.12f, false, false, 20, HingeState::Up, false},
      {"past half-way into its notch", -0.12f, true, false, 50, HingeState::Moving, true},
      {"all the way", -0.3f, false, false, 80, HingeState::Down, true},
      {"all the way, off the trigger", -0.3f, true, true, 20, HingeState::Up, true},
  };
  for (const auto& [what, pull, halfCocks, disengaged, rests, state, clicks] : cases) {
    SCOPED_TRACE(what);
    BuildHammer();
    manager->hammerClass.canHalfCock = halfCocks;
    manager->hammerClass.disengaged = disengaged;
    Drag({{0, 0}, {0, pull}});
    EXPECT_NEAR(HammerAngle(), rests, 0.01f);
    EXPECT_EQ(manager->hammerClass.hammerState, state);
    EXPECT_EQ(Plays(click), clicks);
  }
}

// With the slide held open the hammer neither falls to 20 nor goes on to 80 but stays at about 55,
// where the finger left it. A second finger that moves the other way must not shift it, hence the
// exact comparison.
TEST_F(LeversTest, AnOpenSlideHoldsTheHammerWhereverTheNextFingerTakesIt) {
  BuildHammer();
  manager->slideClass.releaseEngaged = true;
  Drag({{0, 0}, {0, -0.1f}});
  const float held = HammerAngle();
  EXPECT_NEAR(held, 55, 1);
  Hold({{0, 0.05f}});
  EXPECT_EQ(HammerAngle(), held);
}

TEST_F(LeversTest, TheSlideCocksTheHammer) {
  BuildHammer("C_Slide");
  // Either lock must stop the cocking by itself, so each is set alone and cleared again before the
  // next.
  for (bool* const lock : {&manager->hammerClass.locked, &manager->slideClass.locked}) {
    *lock = true;
    Drag({{0, 0}, {0.4f, 0}});
    EXPECT_EQ(HammerAngle(), 20);
    *lock = false;
  }
  // 0.4 is less than the slide's way of 0.5, and the hammer is fully cocked already.
  Drag({{0, 0}, {0.4f, 0}});
  EXPECT_EQ(HammerAngle(), 80);
  EXPECT_EQ(manager->hammerClass.hammerState, HingeState::Down);
}

// From position 0 the taps lead to 1, 2, 1, 0 and 1, turning round at the ends instead of jumping
// from 2 to 0. Position 0 leaves the safety off even though its entry says engagesSafety, and
// position 1 engages it without saying so. The hammer starts cocked, is let down at position 2 and
// stays down, since nothing cocks it again.
TEST_F(LeversTest, ASafetyWalksOverItsPositions) {
  BuildSafety({{.engagesSafety = true},
               {.locksSlide = true},
               {.engagesSafety = false, .decocks = true, .locksHammer = true}});
  manager->hammerClass.hammerState = HingeState::Down;
  const struct {
    float place;
    bool safe, slideLocked, hammerLocked;
    HingeState hammer;
  } steps[] = {{1, true, true, false, HingeState::Down},
               {2, false, false, true, HingeState::Up},
               {1, true, true, false, HingeState::Up},
               {0, false, false, false, HingeState::Up},
               {1, true, true, false, HingeState::Up}};
  for (const auto& step : steps) {
    Tap("C_Safety");
    EXPECT_EQ(Find("Z_SafetyLever")->Position().z, step.place);
    EXPECT_EQ(Find("C_Safety")->Position().z, step.place) << "a finger finds it where it is seen";
    EXPECT_EQ(manager->safetyProperties.safetyEngaged, step.safe);
    EXPECT_EQ(manager->slideClass.locked, step.slideLocked);
    EXPECT_EQ(manager->hammerClass.locked, step.hammerLocked);
    EXPECT_EQ(manager->hammerClass.hammerState, step.hammer);
  }
  // The lever came from 0, so the next tap would take it to 2. The slide has not been drawn back
  // as is now required, and the lever must stay at 1.
  manager->safetyProperties.requiredSlidePosition = SlidePosition::Extended;
  Tap("C_Safety");
  EXPECT_EQ(Find("Z_SafetyLever")->Position().z, 1);
}

TEST_F(LeversTest, ASafetyUsesNoPositionWithoutItsFunctions) {
  // Two entries for three marks: the lever has to turn round at 1 and never reach the third mark.
  BuildSafety({{}, {}});
  for (const float place : {1, 0, 1}) {
    Tap("C_Safety");
    EXPECT_EQ(Find("Z_SafetyLever")->Position().z, place);
  }
}

// The selector starts at its first entry and reverses at either end, so Safe, Semi, Full gives
// Semi, Full, Semi, Safe, Semi. With a single entry a tap changes nothing.
TEST_F(LeversTest, ASelectorStepsBackAndForth) {
  using enum FireModes;
  const struct {
    std::vector<FireModes> positions, steps;
  } cases[] = {{{Safe, Semi, Full}, {Semi, Full, Semi, Safe, Semi}},
               {{Semi, Full}, {Full, Semi, Full}},
               {{Safe, Semi, Burst, Full}, {Semi, Burst, Full, Burst, Semi, Safe, Semi}},
               {{Burst}, {Burst, Burst}}};
  for (const auto& [positions, steps] : cases) {
    BuildParts([&] {
      Touchable("C_FMSwitch");
      const auto root = NewObject("Z_FMRoot", marks);
      Mark("Z_FMLever", root);
      Mark("Z_FMSafe", root, {0, 0, 1});
      Mark("Z_FMSemiPose", root, {0, 0, 2});
      Mark("Z_FMFullNotSemi", root, {0, 0, 3});
      Mark("Z_Burst", root, {0, 0, 4});
      for (const FireModes mode : positions) {
        manager->fireSelectProps.selectFireStates.push_back({.fireMode = mode, .locksSlide = mode == Safe});
      }
    });
    const auto expectLeverAt = [](FireModes mode) {
      // These numbers repeat the z values of the marks above and have to be changed together with
      // them.
      const float place = mode == Safe ? 1 : mode == Semi ? 2 : mode == Full ? 3 : 4;
      EXPECT_EQ(Find("Z_FMLever")->Position().z, place);
    };
    // The lever was marked at 0, so this shows that the build already moves it to the first mode.
    expectLeverAt(positions.front());
    for (const FireModes mode : steps) {
      Tap("C_FMSwitch");
      EXPECT_EQ(manager->receiverProperties.fireMode, mode);
      EXPECT_EQ(manager->slideClass.locked, mode == Safe);
      expectLeverAt(mode);
    }
  }
}

TEST_F(LeversTest, ARangesSelectorChangesTheRangesWeapon) {
  Build();
  const auto gun = NewObject("Gun")->Add<RangeGunHandler>();
  gun->fireSelectProps.selectFireStates = {{.fireMode = FireModes::Semi}, {.fireMode = FireModes::Full}};
  const auto selector = gun->object->Add<FireSelectLogic>();
  // The mode and the handler are in place before the first frame runs. From then on the selector
  // changes the handler's fire mode, and it must not leave the input locked until a release.
  selector->rangeMode = true;
  selector->rangeHandler = gun;
  Frames();
  EXPECT_EQ(gun->fireSelectProps.GetFireModeName(), "Semi\nAuto");
  selector->ToggleFireMode();
  EXPECT_EQ(gun->fireMode, FireModes::Full);
  EXPECT_EQ(gun->fireSelectProps.GetFireModeName(), "Full\nAuto");
  EXPECT_FALSE(loop->inputLockedUntilRelease);
}

TEST_F(LeversTest, ASwitchOfItsOwnEndsAutomaticFireAfterABurst) {
  BuildParts([&] {
    Touchable("Switch")->Add<Famas_BurstToggle>();
    const auto root = NewObject("Z_BurstToggleRoot", marks);
    Mark("Z_BurstToggle", root);
    Mark("Z_ToggleOn", root, {0, 0, 1});
    Mark("Z_ToggleOff", root, {0, 0, 2});
  });
  for (const bool isOn : {true, false}) {
    // The tap looks for C_Attachment and not for Switch, the name given above. The first tap
    // switches the toggle on.
    Tap("C_Attachment");
    EXPECT_EQ(manager->receiverProperties.logicController->burstToggleEnabled, isOn);
    EXPECT_EQ(Find("Z_BurstToggle")->Position().z, isOn ? 1 : 2);
  }
}

// The sights turn from 350 to 80 degrees, which is 90 degrees by way of 0. The front one must
// still be at 350 while the rear one is moving.
TEST_F(LeversTest, FoldingSightsRiseOneAfterTheOther) {
  BuildParts([&] {
    Touchable("C_VerticalIronSights");
    const auto root = NewObject("Z_VerticalIronSightRoot", marks);
    for (const char* sight : {"Z_IronSight", "Z_FrontSight"}) {
      Mark(sight, root, Zero, {350, 0, 0});
      Mark(std::string(sight) + "UpRot", root, Zero, {80, 0, 0});
    }
  });
  const auto angle = [](std::string_view sight) { return Find(sight)->LocalAngles().x; };
  Tap("C_VerticalIronSights");
  Frames(10);
  EXPECT_GT(angle("Z_IronSight"), 20);
  EXPECT_EQ(angle("Z_FrontSight"), 350);
  // If this tap counted, the sights would turn round and not reach 80. The third tap comes when
  // both are up and lowers them.
  Tap("C_VerticalIronSights");  // too early
  Frames(40);
  EXPECT_FLOAT_EQ(angle("Z_IronSight"), 80);
  EXPECT_FLOAT_EQ(angle("Z_FrontSight"), 80);
  Tap("C_VerticalIronSights");
  Frames(50);
  EXPECT_FLOAT_EQ(angle("Z_FrontSight"), 350);
}

// A pull of 0.8 springs back, a full pull of 1 is caught. Turning into the notch takes a separate
// upward drag that starts from the caught place: the hand that rises by 0.3 during the pull leaves
// the angle at 0.
TEST_F(LeversTest, ACaughtHandleTurnsIntoItsSafeNotch) {
  BuildParts([&] {
    Touchable("Handle")->Add<LogicSpringSlide>();
    const auto root = NewObject("Z_SpringSlideRoot", marks);
    Mark("Z_Slide", root);
    Mark("Z_SlideMax", root, {0, 0, 1});
    Mark("Z_SlideUpRot", root, Zero, {0, 0, 40});
  });
  const auto handle = Find("Z_Slide");
  Drag({{0, 0}, {0.8f, 0}});
  EXPECT_EQ(handle->Position().z, 0);
  Drag({{0, 0}, {1, 0.3f}});  // by a hand that rises
  EXPECT_NEAR(handle->Position().z, 1, 1e-5f);
  EXPECT_EQ(handle->LocalAngles().z, 0);
  Drag({{1, 0}, {1, 0.2f}});
  EXPECT_EQ(handle->LocalAngles().z, 40);
  EXPECT_TRUE(manager->safetyProperties.safetyEngaged);
  // In the notch the handle doesn't follow the pull to 0.5. Only the downward part counts: it
  // turns the handle out and releases the safety.
  Drag({{1, 0}, {0.5f, 0}, {0.5f, -0.2f}});
  EXPECT_EQ(handle->LocalAngles().z, 0);
  EXPECT_FALSE(manager->safetyProperties.safetyEngaged);
  EXPECT_NEAR(handle->Position().z, 1, 1e-5f) << "it stays caught";
}

TEST_F(LeversTest, ASlidingTriggerFiresAtTheEndOfItsWay) {
  Given(Tuning::USESLIDINGTRIGGERS) = true;
  BuildParts([&] {
    Touchable("C_Trigger");
    const auto root = NewObject("Z_SlidingTriggerRoot", marks);
    Mark("Z_SlidingTrigger", root);
    Mark("Z_SlidingTriggerMin", root);
    Mark("Z_SlidingTriggerMax", root, {0, 0, 0.2f});
    manager->receiverProperties.receiverType = ReceiverType::ClosedBolt;
    manager->receiverProperties.fireMode = FireModes::Semi;
  });
  manager->receiverProperties.chamberState = ChamberState::Loaded;
  // The trigger's way is 0.2, so 0.15 may not fire yet, while 0.3 goes past the end and does,
  // without a new press.
  Hold({{0, 0}, {0.15f, 0}});
  EXPECT_EQ(manager->shotsFired, 0);
  finger.MoveTo(On({0.3f, 0}));
  Frames(5);
  EXPECT_EQ(manager->shotsFired, 1);
  LetGo();
  EXPECT_EQ(Find("Z_SlidingTrigger")->Position().z, 0);
  // Other tests share this setting, so it is put back. The checks above are EXPECT, which carries
  // on after a failure, so this line is reached even then.
  Given(Tuning::USESLIDINGTRIGGERS) = false;
}

}  // namespace
