// The trigger of a weapon's model. It stays back as long as a finger pulls it, whatever the weapon does.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class HeldTrigger final : public Component {
 public:
  Vector3 way{0, 0, 0}, turn{0, 0, 0};  // until it is pulled

  void Hold();  // in every frame in which it is pulled, and with each shot of a replay

  void Wake() override;
  void LateFrame() override;

 private:
  Vector3 restingPlace_{0, 0, 0}, restingAngles_{0, 0, 0};
  float heldUntil_ = 0;  // in game time
  float pulled_ = 0;     // 0 to 1
};
