// Round things, turned around an upright line: fruit, bottles, barrels.
#pragma once

#include <vector>

#include "engine/render/Mesh.h"

namespace Lathe {

struct Ring {
  float height, radius;  // centimetres
};

struct Surface {
  // Once around from 0 to 1, and up in centimetres.
  Colour (*colour)(float turn, float height);
  float (*swell)(float turn, float height) = nullptr;  // times the ring's radius
};

// In a smooth curve through the rings, its middle at the origin.
Shared<Mesh> Turn(const std::vector<Ring>& rings, const Surface& surface);

}  // namespace Lathe
