// Round things, turned around an upright line: fruit, bottles, barrels.
#pragma once

#include <functional>
#include <vector>

#include "engine/render/Mesh.h"

namespace Lathe {

struct Ring {
  float height, radius;  // centimetres
};

struct Surface {
  std::function<Colour(float turn, float height)> colour;  // once around from 0 to 1
  int ribs = 0;                                            // around it
  float ribDepth = 0;                                      // part of the radius
};

// Smooth between the rings, its middle at the origin.
Shared<Mesh> Turn(const std::vector<Ring>& rings, const Surface& surface, int sides = 20);

}  // namespace Lathe
