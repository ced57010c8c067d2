// What is around everything: what is seen behind it, the light that comes from everywhere, the air, and how
// bright a place appears. The first active one of the scene counts; without any it is day.
#pragma once

#include <optional>

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/Shared.h"

class Texture;

class Sky final : public Component {
 public:
  static constexpr Colour Day{0.45f, 0.6f, 0.75f, 1}, DayAmbient{0.45f, 0.47f, 0.5f, 1};

  Colour colour = Day;
  Colour ambient = DayAmbient;
  std::optional<Colour> above, below;  // in place of `ambient`, where the light differs

  Colour haze = Day;  // of the air, as light
  float hazePerMetre = 0;

  // What surfaces mirror: a picture of a mirror ball whose middle shows what is behind the camera. It holds
  // the root of an eighth of the light.
  Shared<Texture> surroundings;

  // Whether cameras with perspective take the place as film does: colours are then light, and bright spots
  // keep theirs. Otherwise, and in the interface, colours are shown as they are.
  bool isExposed = false;
  float exposure = 1;
};
