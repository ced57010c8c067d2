// One of the many small lamps of a room.
#pragma once

#include "engine/math/Math.h"

struct Bulb {
  Vector3 place, light;

  // What reaches a surface straight, and what the room throws back from everywhere. The size, in square
  // metres, keeps what is next to the bulb from glaring.
  Vector3 On(Vector3 point, Vector3 normal, float size, float thrownBack) const {
    const Vector3 way = place - point;
    const float square = glm::dot(way, way) + size;
    const float facing = std::max(0.0f, glm::dot(normal, way) / std::sqrt(square));
    return light * (facing / square + thrownBack);
  }
};
