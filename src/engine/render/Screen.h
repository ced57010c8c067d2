// The picture: its size in pixels stays for the whole run, and a resized window scales it.
#pragma once

#include "engine/math/Math.h"

class Screen {
 public:
  static inline int width = 1280;
  static inline int height = 720;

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
