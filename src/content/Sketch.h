// Simple pictures made of a few coloured shapes, one in front of the other.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class Texture;

struct SketchShape {
  static constexpr float Diamond = 1, Oval = 2, Block = 8;

  Vector2 centre{0, 0};  // from the bottom left of the picture, whose height is 1
  Vector2 radius{0, 0};
  Colour colour;
  float form = Oval;  // the exponent of a superellipse
};

Shared<Texture> Sketch(int width, int height, const std::vector<SketchShape>& shapes);
