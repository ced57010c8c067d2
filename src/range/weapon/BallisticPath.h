// The way of a marksman's round or a grenade, which fall as they fly: nine straight pieces, one after the
// other. Other rounds fly straight.
#pragma once

#include <array>

#include "engine/math/Math.h"
#include "engine/object/SceneObject.h"

class BallisticPath {
 public:
  static constexpr int Pieces = 9;

  // Along the line of sight of an eye. The deviation is added for each piece, in metres along the world's
  // axes.
  BallisticPath(const SceneObject& eye, float pieceLength, Vector3 deviation);

  Vector3 Start(int piece) const { return points_[static_cast<size_t>(piece)]; }
  Vector3 End(int piece) const { return points_[static_cast<size_t>(piece) + 1]; }

  static float SecondsAfter(int piece);  // until the next one

 private:
  std::array<Vector3, Pieces + 1> points_;
};
