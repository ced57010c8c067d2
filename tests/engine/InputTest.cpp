/*
 * Feeds raw device events to InputSource and checks what Input reports of touches, mouse, axes and
 * keys in the frames that follow. Events take effect when a frame runs, and a press and its
 * release show in separate frames even if both arrived before the first. The state is shared by
 * all tests, so the fixture lets everything go before each.
 */
#include "engine/input/Input.h"

#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "support/SceneTest.h"

namespace {

using Phase = Touch::Phase;

class InputTest : public SceneTest {
 protected:
  InputTest() {
    // One frame reports what was let go as cancelled or released, and the next is free of it.
    InputSource::LetGo();
    Frames(2);
  }

  // The one touch that there is.
  static Touch Only() {
    EXPECT_EQ(Input::TouchCount(), 1);
    // Falls back to an empty touch, because front() of an empty list is undefined and the
    // expectation above doesn't stop the test.
    return Input::Touches().empty() ? Touch() : Input::Touches().front();
  }
};

TEST_F(InputTest, ATouchGoesThroughItsPhasesHoweverQuickItIs) {
  InputSource::FingerDown(77, {10, 10});
  InputSource::FingerMoved(77, {12, 10});
  InputSource::FingerMoved(77, {15, 14});
  // The whole touch arrives before one frame. The first frame reports the press where it began,
  // and the second the end with all movement summed: (16, 14) - (10, 10) = (6, 4).
  InputSource::FingerUp(77, {16, 14});
  Frames();
  EXPECT_EQ(Only().phase, Phase::Began);
  EXPECT_EQ(Only().position, Vector2(10, 10)) << "where it was pressed";
  // Touches are numbered from 0, whatever the device calls its finger.
  EXPECT_EQ(Only().finger, 0);
  Frames();
  EXPECT_EQ(Only().phase, Phase::Ended);
  EXPECT_EQ(Only().moved, Vector2(6, 4));
  Frames();
  EXPECT_EQ(Input::TouchCount(), 0);

  InputSource::FingerDown(77, {10, 10});
  Frames(2);
  EXPECT_EQ(Only().phase, Phase::Stationary);
  InputSource::FingerMoved(77, {20, 10});
  Frames();
  EXPECT_EQ(Only().phase, Phase::Moved);
  EXPECT_EQ(Only().moved, Vector2(10, 0));
  InputSource::LetGo();
  Frames();
  EXPECT_EQ(Only().phase, Phase::Cancelled);
}

TEST_F(InputTest, QuickTapsAtOnePlaceAreCounted) {
  struct Case {
    Vector2 place;
    int framesBefore, count;
  };
  // Five frames apart and a few pixels off, taps add up to 3. Another place starts again at 1, and
  // so does a pause of 30 frames at the same place.
  const Case cases[] = {
      {{100, 100}, 30, 1}, {{105, 95}, 5, 2}, {{100, 100}, 5, 3}, {{300, 100}, 5, 1}, {{300, 100}, 30, 1}};
  for (const Case& check : cases) {
    Frames(check.framesBefore);
    Finger().Tap(check.place);
    Frames(2);
    EXPECT_EQ(Only().tapCount, check.count) << check.place.x;
  }
}

TEST_F(InputTest, SwipesToAndFroAreNoTaps) {
  const Vector2 left(300, 300), right(700, 300);
  for (const auto& [from, to] : {std::pair(left, right), std::pair(right, left)}) {
    Finger finger;
    // The second swipe begins where the first ended, yet its count starts at 1, so the first
    // didn't count as a tap.
    finger.Drag(from, to, 6);
    Frames();
    EXPECT_EQ(Only().tapCount, 1);
    while (finger.IsBusy()) Frames();
    EXPECT_EQ(Only().phase, Phase::Ended);
    EXPECT_EQ(Only().tapCount, 0);
    Frames();
  }
}

TEST_F(InputTest, TheMouseIsTheFirstFinger) {
  InputSource::MouseMoved({100, 200});
  InputSource::MouseButton(0, true);
  Frames();
  EXPECT_TRUE(Input::MousePressed(0) && Input::MouseHeld(0));
  EXPECT_EQ(Only().position, Vector2(100, 200));
  InputSource::MouseMoved({110, 195});
  InputSource::MouseWheel(1);
  Frames();
  // Ten pixels make 1 on a mouse axis, so -5 gives -0.5. One notch of the wheel gives 0.1.
  EXPECT_FLOAT_EQ(Input::Axis("Mouse X"), 1);
  EXPECT_FLOAT_EQ(Input::Axis("Mouse Y"), -0.5f);
  EXPECT_FLOAT_EQ(Input::Axis("Mouse ScrollWheel"), 0.1f);
  EXPECT_EQ(Only().moved, Vector2(10, -5));
  InputSource::MouseButton(0, false);
  Frames();
  EXPECT_TRUE(Input::MouseReleased(0) && !Input::MouseHeld(0));
}

TEST_F(InputTest, ACapturedMouseTouchesNothing) {
  InputSource::MouseMoved({100, 200});
  InputSource::MouseButton(0, true);
  Frames();
  Input::CaptureMouse(true);
  EXPECT_EQ(Input::Axis("Mouse X"), 0) << "the pointer's way is no aiming";
  // While captured the pointer is reported outside the picture, so it can't be over anything.
  EXPECT_LT(Input::MousePosition().x, 0);
  Frames();
  EXPECT_EQ(Only().phase, Phase::Cancelled) << "what it held is let go";
  EXPECT_TRUE(Input::MouseHeld(0));

  // Release and press arrive before one frame, so the first frame shows the release and the second
  // the new press.
  InputSource::MouseButton(0, false);
  InputSource::MouseButton(0, true);
  InputSource::MouseMovedBy({30, -20});
  Frames();
  EXPECT_FLOAT_EQ(Input::Axis("Mouse X"), 3);
  EXPECT_FLOAT_EQ(Input::Axis("Mouse Y"), -2);
  Frames();
  EXPECT_TRUE(Input::MousePressed(0));
  EXPECT_EQ(Input::TouchCount(), 0);
  Input::CaptureMouse(false);
  // Movement during the capture turned the axes but didn't shift the pointer, which is back at its
  // old place.
  EXPECT_EQ(Input::MousePosition(), Vector2(100, 200));
}

TEST_F(InputTest, AHeldKeyAddsASecondFinger) {
  struct Case {
    std::string_view key;
    // Ctrl mirrors the mouse through the middle of the picture: (1280 - 100, 720 - 100) = (1180,
    // 620), moving the opposite way. Shift puts the finger 72 pixels to the right, moving along.
    Vector2 second, secondMoved;
  };
  // The picture is 1280 by 720 pixels.
  for (const Case& check :
       {Case{"Left Ctrl", {1180, 620}, {-10, 0}}, Case{"Left Shift", {172, 100}, {10, 0}}}) {
    InputSource::MouseMoved({100, 100});
    InputSource::Key(check.key, true);
    InputSource::MouseButton(0, true);
    Frames();
    // Ends the test if the second touch is absent, since it is read by index next.
    ASSERT_EQ(Input::TouchCount(), 2);
    EXPECT_EQ(Input::Touches()[1].position, check.second);
    InputSource::MouseMoved({110, 100});
    Frames();
    EXPECT_EQ(Input::Touches()[1].moved, check.secondMoved);
    InputSource::MouseButton(0, false);
    InputSource::Key(check.key, false);
    Frames(2);
    EXPECT_EQ(Input::TouchCount(), 0);
  }
}

TEST_F(InputTest, KeysArePressedHeldAndReleased) {
  InputSource::Key("Escape", true);
  // A key tapped before one frame is still seen as pressed in that frame and released in the next.
  // Names match in either case.
  InputSource::Key("Escape", false);
  InputSource::Key("a", true);
  Frames();
  EXPECT_TRUE(Input::KeyPressed("escape") && Input::KeyHeld("escape") && !Input::KeyReleased("escape"));
  EXPECT_EQ(Input::Axis("Horizontal"), -1);
  Frames();
  EXPECT_TRUE(Input::KeyReleased("escape") && !Input::KeyHeld("escape"));
  EXPECT_TRUE(Input::KeyHeld("a") && !Input::KeyPressed("a"));
  InputSource::LetGo();
  Frames();
  EXPECT_TRUE(Input::KeyReleased("a"));
  Frames();
  EXPECT_FALSE(Input::KeyReleased("escape") || Input::KeyReleased("a"));
}

}  // namespace
