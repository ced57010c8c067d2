// A picture of clay in the light of the studio.
#pragma once

#include <cstdint>
#include <vector>

#include "content/clay/Clay.h"

namespace ClayPicture {

struct View {
  int width = 256, height = 320;
  float span = 37;  // centimetres from bottom to top
  Vector3 middle{0, -4.2f, 0};
  float distance = 120;
  float turn = 0;  // degrees that the eye goes around
  Vector3 backdrop{0.1f, 0.12f, 0.1f};
  int seed = 1;        // of the lamps in the room behind
  bool isCut = false;  // nothing behind it
};

// Pixels as a texture takes them, rows from the bottom up. A portrait takes one processor half a second; the
// more rows are painted at once, the sooner it is done.
std::vector<std::uint8_t> Paint(const Clay& clay, const View& view, int rowsAtOnce = 8);

}  // namespace ClayPicture
