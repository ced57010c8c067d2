/*
 * Sends fingers to the simulator's input and counts what reaches the parts of a weapon. Touched
 * takes the place of a real part: it counts the calls for a held and a lifted finger and keeps the
 * finger's way. One frame finds what lies under a finger, the frames after it call HandleDown, and
 * a release comes later than the first frame after lifting. That is why the tests let a few frames
 * pass between press, lift and check. Other tests cover locks, restrictions, swipes, taps and slow
 * motion.
 */
#include "engine/ui/InputManager.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "support/SimulatorTest.h"

namespace {

// A part that handles its touches itself.
class Touched final : public Component {
 public:
  int downs = 0, releases = 0;
  std::vector<Vector2> way;  // of the finger
  void HandleDown() {
    ++downs;
    way.push_back(FindFirst<SimManager>()->GetTriggerHitPoint());
  }
  void HandleRelease() { ++releases; }

  HAS_OPERATIONS(Touched)
};
OPERATIONS(Touched, HandleDown, HandleRelease)

class TouchTest : public SimulatorTest {
 protected:
  TouchTest() {
    Build([this] {
      part = Touchable("C_Attachment", "WeaponCollider", 0)->Add<Touched>();
      other = Touchable("C_AttachmentOther", "AttachmentCollider", 2)->Add<Touched>();
      Touchable("Wall", "Untagged", -2);
    });
  }

  void ExpectOnlyPartIsHandled() {
    for (const Ref<Touched>& touched : {part, other}) {
      finger.Press(PixelOf(touched->object));
      Frames(3);
      finger.Lift();
      Frames(2);
    }
    EXPECT_GT(part->downs, 0);
    EXPECT_EQ(other->downs, 0);
  }

  Ref<Touched> part, other;
};

TEST_F(TouchTest, TheFirstFrameTellsWhatIsTouchedAndEachFurtherOneMovesIt) {
  finger.Press(PixelOf(part->object));
  Frames();
  EXPECT_EQ(part->downs, 0);
  Frames(3);
  EXPECT_EQ(part->downs, 3);
  finger.Lift();
  Frames();
  EXPECT_EQ(part->releases, 0);
  Frames(3);
  EXPECT_EQ(part->releases, 1);
}

TEST_F(TouchTest, APartStaysInTheHandThatTookHoldOfIt) {
  finger.Press(PixelOf({0.5f, 0, 0}));
  // The finger ends far outside the part. Its point is given along the weapon first and then
  // upwards, so (0.5, 3, 2) becomes (2, 3). A way of some 3.6 units in steps below 0.2 takes at
  // least eighteen calls.
  finger.MoveTo(PixelOf({0.5f, 3, 2}));
  Frames(2);
  ASSERT_GT(part->downs, 5);
  EXPECT_LT(glm::length(part->way.front()), 0.01f) << "it hears first where it is held";
  EXPECT_LT(glm::distance(part->way.back(), {2, 3}), 0.01f);
  for (size_t i = 1; i < part->way.size(); ++i)
    EXPECT_LT(glm::distance(part->way[i - 1], part->way[i]), 0.2f) << "and then the hand's whole way";

  Finger second(1);
  second.Press(PixelOf(other->object));
  const int downs = part->downs;
  Frames(3);
  finger.Lift();
  Frames(3);
  EXPECT_EQ(part->downs, downs) << "two fingers mean the view";
  second.Lift();
  Frames(2);
  EXPECT_EQ(part->releases, 1);
  EXPECT_EQ(other->downs + other->releases, 0);
}

TEST_F(TouchTest, AButtonInFrontHasItsFingersForItself) {
  const auto eye = NewObject("Interface");
  // The interface has a camera of its own far away, so the button covers the other part on the
  // screen but not in space.
  eye->SetPosition({500, 0, 0});
  const auto camera = eye->Add<Camera>();
  loop->uiManager = eye->Add<InputManager>();
  const Vector2 onButton = PixelOf(other->object);
  const auto button = NewObject("Button", eye);
  button->SetPosition(camera->ScreenRay(onButton).At(5));
  button->Add<BoxCollider>();
  finger.Press(onButton);
  Frames(3);
  finger.Lift();
  Frames(2);
  EXPECT_EQ(other->downs + other->releases, 0);

  finger.Press(PixelOf(part->object));
  Frames(3);
  Finger second(1);
  second.Press(onButton);
  const int downs = part->downs;
  Frames(3);
  EXPECT_EQ(part->downs, downs + 3) << "it is no second finger on the weapon";
  second.Lift();
  finger.Lift();
  Frames(2);
}

TEST_F(TouchTest, WhatCanNoLongerBeTouchedFallsOutOfTheHand) {
  finger.Press(PixelOf(part->object));
  Frames(3);
  part->object->Get<BoxCollider>()->SetEnabled(false);
  Frames(3);
  // Three frames gave two calls. With the collider off no more come, yet the lift is still told.
  EXPECT_EQ(part->downs, 2);
  finger.Lift();
  Frames(2);
  EXPECT_EQ(part->releases, 1);
}

TEST_F(TouchTest, ATouchThatBeganBesideTheWeaponNeverHandlesIt) {
  // One start is over empty space and the other on the Wall, which has neither of the parts' tags.
  for (const Vector3& start : {Vector3(0, 3, 0), Vector3(0, 0, -2)}) {
    finger.Press(PixelOf(start));
    Frames();
    finger.MoveTo(PixelOf(part->object));
    Frames(3);
    finger.Lift();
    Frames(2);
  }
  EXPECT_EQ(part->downs + part->releases, 0);
}

TEST_F(TouchTest, AReleaseWaitsForTheLockAndComesOnce) {
  finger.Press(PixelOf(part->object));
  Frames(2);
  loop->LockInput(true);
  finger.Lift();
  Frames(5);
  // A whole tap during the lock is lost, while the release owed for the first touch is kept.
  finger.Tap(PixelOf(part->object));
  Frames(5);
  EXPECT_EQ(part->releases, 0);
  loop->LockInput(false);
  Frames(5);
  EXPECT_EQ(part->releases, 1);
  EXPECT_EQ(part->downs, 1);
}

TEST_F(TouchTest, AFingerThatCameDuringALockHandlesItsPartAfterwards) {
  finger.Press(PixelOf(part->object));
  Frames(2);
  loop->LockInput(true);
  finger.Lift();
  Frames(2);
  // Unlike a tap that is over by then, this finger is still down when the lock opens, and so it
  // counts.
  finger.Press(PixelOf(other->object));
  Frames(2);
  loop->LockInput(false);
  Frames(5);
  EXPECT_EQ(part->releases, 1);
  EXPECT_EQ(part->downs, 1);
  EXPECT_GT(other->downs, 0);
  finger.Lift();
  Frames(2);
  EXPECT_EQ(other->releases, 1);
}

TEST_F(TouchTest, ALockOpensWhenItsHolderIsGone) {
  const auto holder = NewObject("Item")->Add<Touched>();
  loop->LockInput(true, holder);
  Frames();
  EXPECT_TRUE(loop->inputLocked);
  Destroy(holder->object);
  Frames(2);
  EXPECT_FALSE(loop->inputLocked);
}

TEST_F(TouchTest, QuickTapsWithNoFrameBetweenThemAllCount) {
  finger.Press(PixelOf(part->object));
  Frames(2);
  // Lift and press fall between two frames, so no frame finds the finger up; the first part gets
  // its release all the same.
  finger.Lift();
  finger.Press(PixelOf(other->object));
  Frames(3);
  finger.Lift();
  Frames(3);
  EXPECT_EQ(part->releases, 1);
  EXPECT_GT(other->downs, 0);
  EXPECT_EQ(other->releases, 1);
}

TEST_F(TouchTest, OnlyTheWeaponsOwnPartsMoveWhileItemsAreNotInteractive) {
  manager->SetAttachmentInteraction(false);
  ExpectOnlyPartIsHandled();
}

TEST_F(TouchTest, ARestrictionServesOneCollider) {
  manager->RestrictInput("C_Attachment");
  other->object->Rename("C_Trigger");
  // Letting go of a trigger would change the burst count, so the 2 shows whether the restricted
  // touch got through.
  int& shots = manager->receiverProperties.logicController->burstCount;
  shots = 2;
  ExpectOnlyPartIsHandled();
  EXPECT_EQ(shots, 2) << "what wasn't pulled isn't let go";
  EXPECT_TRUE(Logged(" returning due to restriction"));
}

TEST_F(TouchTest, ASwipeGoesFartherThanItsResistance) {
  // From 1 to 1.06 is 0.06, which passes 0.05. The last case moves 0.04 on two axes, some 0.057 in
  // a straight line, and passes nowhere, as each direction goes by its own axis.
  loop->initialHitPoint = {1, 1, 1};
  const struct {
    Vector3 now;
    Direction passes;
  } cases[] = {{{1.06f, 1, 1}, Direction::Left},
               {{0.94f, 1, 1}, Direction::Right},
               {{1, 1.06f, 1}, Direction::Up},
               {{1, 0.94f, 1}, Direction::Down},
               {{1.04f, 0.96f, 1}, Direction::None}};
  for (const auto& [now, passes] : cases) {
    loop->triggerHitPoint = now;
    for (const Direction direction : {Direction::Up, Direction::Down, Direction::Left, Direction::Right})
      EXPECT_EQ(loop->TestForSwipe(0.05f, direction), direction == passes) << int(passes) << int(direction);
  }
}

TEST_F(TouchTest, AHeldKeyMakesATapOfADrag) {
  for (const auto& [isHeld, taps] : {std::pair(true, 1), std::pair(false, 0)}) {
    // The pass with the key held comes first, so the second also shows that its tap doesn't stay
    // counted.
    InputSource::Key("q", isHeld);
    Drag({{0, 0}, {1, 0}});
    EXPECT_EQ(loop->GetTapCount(), taps);
  }
}

TEST_F(TouchTest, SlowMotionTogglesBetweenTwoSpeeds) {
  loop->ToggleSlowMo();
  EXPECT_FLOAT_EQ(Time::scale, 0.33f);
  // A scale that is neither of the two goes back to 1 as well, and 1 is what the next test finds.
  Time::scale = 0.5f;
  loop->ToggleSlowMo();
  EXPECT_EQ(Time::scale, 1);
}

}  // namespace
