// The sides of what a camera sees, each a plane that points inwards.
#pragma once

#include <algorithm>
#include <span>

#include "engine/math/Math.h"

// Whether some of a ball lies within all planes.
inline bool Touch(std::span<const Vector4> planes, Vector3 centre, float radius) {
  return std::ranges::all_of(
      planes, [&](const Vector4& plane) { return glm::dot(plane, Vector4(centre, 1)) > -radius; });
}

struct ViewSides {
  explicit ViewSides(const Matrix4& toPicture) {
    const Matrix4 rows = glm::transpose(toPicture);
    for (int i = 0; i < 3; ++i) {
      planes[2 * i] = rows[3] + rows[i];
      planes[2 * i + 1] = rows[3] - rows[i];
    }
    for (Vector4& plane : planes) plane /= glm::length(Vector3(plane));
  }

  bool Touch(Vector3 centre, float radius) const { return ::Touch(planes, centre, radius); }

  Vector4 planes[6];
};
