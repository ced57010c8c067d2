// Components that turn what they stand on about its own axes.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class AutoRotater final : public Component {
 public:
  Vector3 rotationMultiplier{0, 0, 0};  // degrees a second

  void EveryFrame() override;
};

// Rocks to and fro, in time with the game's clock.
class LimitedAutoRotater final : public Component {
 public:
  Vector3 directionVector{0, 0, 0};  // degrees a second at its fastest
  float frequency = 1;               // radians a second

  void Init(Vector3 suppliedDirection, float suppliedFrequency);
  void EveryFrame() override;
};
