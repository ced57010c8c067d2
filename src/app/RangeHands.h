// What a player aims and shoots with on a range.
#pragma once

#include "engine/math/Math.h"

class RangeHands {
 public:
  virtual ~RangeHands() = default;

  // In every frame: how far the target is from where the weapon points, in degrees to the right and up.
  virtual void Turn(Vector2 missing) = 0;
  virtual void HoldTrigger(bool holds) = 0;

  virtual void SwitchSights() = 0;  // raises the weapon to the eye, or lowers it
  virtual void Reload() = 0;

  virtual void LetGo() = 0;
};
