// How much of a model is around each place in it, so that it darkens where parts meet. Most parts of a model
// share one.
#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/math/Math.h"

class VolumeStore;

struct Occlusion {
  Vector3 from, size;                // the box that it takes, in the meshes' own coordinates
  int x = 0, y = 0, z = 0;           // cells along each axis
  std::vector<std::uint8_t> filled;  // along x first, then y, then z: 0 in the open, 255 deep inside

  mutable std::shared_ptr<VolumeStore> store;  // the renderer's
};
