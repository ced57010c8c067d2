// Bends what grows, in gusts that run over the land. The first active one of the scene counts; without any
// the air is still. A material's "_Sway" is how many metres the top of its mesh, where the vertices' second
// coordinate is 1, gives way at most, and for ground how much more its grass shines where a gust is.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Wind final : public Component {
 public:
  Vector2 way{1, 0};   // where it blows, along x and z
  float strength = 0;  // 0 to 1
};
