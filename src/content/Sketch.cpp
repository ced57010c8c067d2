/*
 * Paints a picture in code, pixel by pixel, by laying shapes over a clear ground in their given
 * order, so a later shape hides an earlier one. For each pixel, Cover scales the shape's alpha and
 * Over blends the result onto what is already there. The finished bytes go into a texture that
 * doesn't repeat.
 */
#include "content/Sketch.h"

#include "engine/math/Numbers.h"
#include "engine/render/Texture.h"

namespace {

// The part of a pixel that the shape covers.
float Cover(const SketchShape& shape, Vector2 place, float pixelsPerUnit) {
  const Vector2 out = glm::abs(place - shape.centre) / shape.radius;
  // Below 1 inside the shape, exactly 1 on its edge, above 1 outside.
  const float distance = std::pow(std::pow(out.x, shape.form) + std::pow(out.y, shape.form), 1 / shape.form);
  // At the centre the division below would be by zero.
  if (distance == 0) return 1;
  const Vector2 slope = glm::pow(out / distance, Vector2(shape.form - 1)) / shape.radius;
  // Divided by the slope's length, the difference becomes roughly the distance to the edge. A
  // pixel centre on the edge gives 0.5, half a pixel inside 1, half a pixel outside 0.
  return Clamp01((1 - distance) / glm::length(slope) * pixelsPerUnit + 0.5f);
}

Colour Over(Colour below, Colour above) {
  const float alpha = above.a + below.a * (1 - above.a);
  // Two clear colours would otherwise divide by zero.
  if (alpha <= 0) return above;
  const auto mix = [&](float under, float over) {
    return (over * above.a + under * below.a * (1 - above.a)) / alpha;
  };
  return {mix(below.r, above.r), mix(below.g, above.g), mix(below.b, above.b), alpha};
}

}  // namespace

Shared<Texture> Sketch(int width, int height, const std::vector<SketchShape>& shapes) {
  const auto pixelsPerUnit = static_cast<float>(height);
  std::vector<std::uint8_t> rgba;
  rgba.reserve(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      const Vector2 place =
          Vector2(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f) / pixelsPerUnit;
      Colour pixel{0, 0, 0, 0};
      for (const SketchShape& shape : shapes) {
        Colour colour = shape.colour;
        colour.a *= Cover(shape, place, pixelsPerUnit);
        if (colour.a > 0) pixel = Over(pixel, colour);
      }
      for (const float part : {pixel.r, pixel.g, pixel.b, pixel.a}) {
        rgba.push_back(static_cast<std::uint8_t>(RoundHalfEven(255 * part)));
      }
    }
  }
  const auto picture = Shared<Texture>::Make(width, height, std::move(rgba));
  picture->repeats = false;
  return picture;
}
