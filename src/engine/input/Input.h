// Touches, mouse, keys and tilt, taken once at the start of each frame. Places are pixels from the bottom
// left. The mouse is the first finger, until a component that aims by mouse captures it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Math.h"

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Cancelled };
  int finger = 0;
  Vector2 position{0, 0};
  Vector2 moved{0, 0};  // since the last frame
  Phase phase = Phase::Began;
  int tapCount = 1;  // 2 for the second of two quick taps at about the same place, 0 for a drag

  bool IsDown() const { return phase != Phase::Ended && phase != Phase::Cancelled; }
};

class Input {
 public:
  static const std::vector<Touch>& Touches();  // every one, also those that a control takes
  static int TouchCount() { return static_cast<int>(Touches().size()); }

  // What the player points with: a finger or the mouse, whichever was used last. Until then it is the mouse
  // unless there is a touch screen.
  static bool IsMouseInHand();

  static Vector2 MousePosition();     // beside the picture while it is captured
  static bool MouseHeld(int button);  // 0 left, 1 right, 2 middle
  static bool MousePressed(int button);
  static bool MouseReleased(int button);
  // "Mouse X", "Mouse Y" and "Mouse ScrollWheel" since the last frame, a tenth for each pixel or notch;
  // "Horizontal" and "Vertical" from the arrow keys and a, d, s, w: -1, 0 or 1.
  static float Axis(std::string_view name);
  // A captured mouse has no pointer, makes no fingers and rests on nothing: only its movement, its buttons
  // and its wheel count.
  static void CaptureMouse(bool captures);
  static bool IsMouseCaptured();

  static bool KeyHeld(std::string_view key);  // "a", "escape", "space", "left shift"
  static bool KeyPressed(std::string_view key);
  static bool KeyReleased(std::string_view key);
  static const std::string& TypedText();  // since the last frame: InputSource::Text

  static double LastUsed();  // real time at which the player last did anything

  static Vector3 Acceleration();  // in g; (0, -1, 0) for a device held upright

  static void TakeFrame();
};
