// Touches, mouse, keys and tilt, taken once at the start of each frame. Places are pixels from the bottom
// left. The mouse is the first finger; a component that aims by mouse switches the touches off for the game.
#pragma once

#include <string_view>
#include <vector>

#include "engine/math/Math.h"

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Cancelled };
  int finger = 0;
  Vector2 position;
  Vector2 moved;  // since the last frame
  Phase phase = Phase::Began;
  int tapCount = 0;
};

class Input {
 public:
  static const std::vector<Touch>& Touches();  // every one, also those that a control takes
  static int TouchCount() { return static_cast<int>(Touches().size()); }

  static Vector2 MousePosition();
  static bool MouseHeld(int button);  // 0 left, 1 right, 2 middle
  static bool MousePressed(int button);
  static bool MouseReleased(int button);
  static float Axis(
      std::string_view name);  // "Mouse X", "Mouse Y", "Mouse ScrollWheel", "Horizontal", "Vertical"
  static void MouseMakesTouches(bool makes);

  static bool KeyHeld(std::string_view key);  // "a", "escape", "space", "left shift"
  static bool KeyPressed(std::string_view key);
  static bool KeyReleased(std::string_view key);

  static Vector3 Acceleration();  // in g; (0, -1, 0) for a device held upright

  static void TakeFrame();
};
