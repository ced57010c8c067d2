// What is behind everything, and the light that comes from everywhere. The first active one of the scene
// counts; without any, these defaults do.
#pragma once

#include "engine/object/Component.h"

class Sky final : public Component {
 public:
  Colour colour{0.45f, 0.6f, 0.75f, 1};
  Colour ambient{0.4f, 0.42f, 0.45f, 1};
};
