// The shapes of what stands about on ranges, each as large as the box that it is hit in.
#pragma once

#include "content/places/Joinery.h"

namespace Props {

// A box whose sides lie within a frame.
struct Frame {
  Finish finish, posts;
  float wide, thick;
  float shade, shadeWithin;
  int columns, rows;  // of boards or sheets within the frame
};
void Framed(Joinery& setting, const Frame& frame, Vector3 middle, Vector3 size);
void Barrier(Joinery& setting, Finish finish, Vector3 middle, Vector3 size);
void BarrierStripes(Joinery& setting, Vector3 middle, Vector3 size);  // red and white, on both sides
void Barrel(Joinery& setting, Finish finish, Vector3 middle, Vector3 size);
void Tyre(Joinery& setting, Finish finish, Vector3 middle, Vector3 size);
// On a wall that looks towards -z. It is darkest at its upper edge, or at its lower one.
void Dirt(Joinery& setting, Finish finish, Vector3 middle, Vector3 size, bool isDarkBelow);
// A roof's ridge runs along its longer side, and gables are the walls at its ends.
void Roof(Joinery& setting, Finish finish, Vector3 middle, Vector3 size);
void Gables(Joinery& setting, Finish finish, Vector3 middle, Vector3 size);

}  // namespace Props
