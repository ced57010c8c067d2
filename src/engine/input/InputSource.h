// Where what the player does comes in: the window, the demonstration and the tests report it here as it
// happens, and the next frame takes it. Whatever is faster than the frames is spread over several, so that
// no press and no release is lost.
#pragma once

#include <cstdint>
#include <string_view>

#include "engine/math/Math.h"

// Places are pixels of the picture from the bottom left: Screen::FromWindow.
class InputSource {
 public:
  // A finger on a touch screen, under any number that stays the same until it is lifted. The mouse events
  // that a system makes up for it are left out.
  static void FingerDown(std::int64_t id, Vector2 place);
  static void FingerMoved(std::int64_t id, Vector2 place, bool hasFrameOfItsOwn = false);
  static void FingerUp(std::int64_t id, Vector2 place);
  static bool IsPending(std::int64_t id);  // whether some of this is still to come

  // The left button makes a finger. With a control key held, a second one mirrors it for a pinch; with a
  // shift key held, a second one goes beside it.
  static void MouseMoved(Vector2 place, bool hasFrameOfItsOwn = false);
  static void MouseMovedBy(Vector2 way);             // while it is captured
  static void MouseButton(int button, bool isDown);  // 0 left, 1 right, 2 middle
  static void MouseWheel(float notches);             // away from the player is positive
  static bool IsMousePending();

  static void Key(std::string_view name, bool isDown);  // named as in Input; case is ignored
  static void Text(std::string_view typed);             // what the keys wrote, in UTF-8

  static void Acceleration(Vector3 g);

  // The window lost the player: fingers are cancelled, keys and buttons released.
  static void LetGo();
};
