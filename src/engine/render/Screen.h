// The picture: its size in pixels stays for the whole run, and a resized window scales it.
#pragma once

class Screen {
 public:
  static inline int width = 1280;
  static inline int height = 720;
  static inline bool neverSleeps = false;  // the device keeps its display on
};
