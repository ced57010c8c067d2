// Shows what stands below its object only between two edges, as a list shows its rows. What is cut off takes
// no taps either.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Opening final : public Component {
 public:
  // Local places. The edges go through them, across the way from one to the other.
  Vector3 from{0, 0, 0}, to{0, 0, 0};

  // Planes in the world that point inwards, also those of the openings above this one.
  std::vector<Vector4> Sides() const;

  // Whether a place on an object is seen.
  static bool Shows(const SceneObject& object, Vector3 place);
};
