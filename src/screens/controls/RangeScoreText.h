// A short text that drifts away while it fades, and is gone with its last colour.
#pragma once

#include <string>

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class RangeScoreText final : public Component {
 public:
  struct Motion {
    Vector2 velocity{0, 0.5f};  // of the interface's units a second
    float acceleration = 0;     // upwards
  };
  void Init(std::string text, Motion motion, Colour colour = {});

  void EveryFrame() override;

 private:
  Motion motion_;
  float currentAlpha_ = 0;  // nothing to show yet
};
