// A square picture drawn in code. Its middle is the origin, and its edges are 1 away.
#pragma once

#include <functional>

#include "engine/math/Math.h"
#include "engine/render/Texture.h"

class Canvas {
 public:
  // How deep a point lies within the shape; below 0 it lies outside.
  using Shape = std::function<float(Vector2)>;

  static Shape Disc(Vector2 centre, float radius);
  static Shape Box(Vector2 centre, Vector2 size);
  static Shape Oval(Vector2 centre, Vector2 radius, float form = 2);    // 1 a diamond, 8 a rounded block
  static Shape Star(Vector2 centre, float radius);                      // with five points
  static Shape Chevron(Vector2 centre, Vector2 size, float thickness);  // points up

  explicit Canvas(int pixels)
      : pixels_(pixels), colours_(static_cast<size_t>(pixels * pixels), {0, 0, 0, 0}) {}

  // Over what is there. With an inset only what lies deeper than that.
  void Fill(const Shape& shape, Colour colour, float inset = 0);

  Shared<Texture> ToTexture() const;

 private:
  int pixels_;  // of each side
  std::vector<Colour> colours_;
};
