// The shape of something on a range that fills only a part of the box in which it is hit, as a roof or a
// barrel does. Holes and dust belong on it, and not in the air beside it.
#pragma once

#include <optional>
#include <vector>

#include "engine/object/Component.h"
#include "engine/physics/Physics.h"

class TrueShape final : public Component {
 public:
  // It lies behind all of these planes of the world, given by their normals and what makes points on them 0.
  std::vector<Vector4> sides;

  // Where the player sees what was hit. None where a shot only met the box.
  static std::optional<RayHit> Under(const RayHit& hit);
};
