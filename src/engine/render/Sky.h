// What is behind everything, and the light that comes from everywhere. The first active one of the scene
// counts; without any it is day.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Sky final : public Component {
 public:
  static constexpr Colour Day{0.45f, 0.6f, 0.75f, 1}, DayAmbient{0.45f, 0.47f, 0.5f, 1};

  Colour colour = Day;
  Colour ambient = DayAmbient;
};
