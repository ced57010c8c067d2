// The picture: it keeps its shape for the whole run, and stands in the middle of a window of another. The
// game counts in its pixels, however many of them a window shows.
#pragma once

#include "engine/math/Math.h"

class Screen {
 public:
  static inline int width = 1280;
  static inline int height = 720;
  static float Aspect() { return static_cast<float>(width) / static_cast<float>(height); }

  // For a window that the display has given a size of its own, as phones do. Screens find room from about 5:4
  // to 12:5; where a window is higher than wide, its device will be turned.
  static void TakeShapeOf(int windowWidth, int windowHeight);

  // Whether the display may not sleep now. When it may, the desktop decides.
  static bool StaysOn();
  static inline float staysOnFor = 0;  // seconds since the player last did something; infinity: always

  // Where the picture stands in a window: as large as fits, its proportions kept, in the middle.
  struct Place {
    int left = 0, bottom = 0, width = 0, height = 0;
  };
  static Place InWindow(int windowWidth, int windowHeight);
  // From a window's pixel, counted from its bottom left, to the picture's.
  static Vector2 FromWindow(Vector2 pixel, int windowWidth, int windowHeight);
};
