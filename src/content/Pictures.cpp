/*
 * Turns colours into textures of four bytes a pixel, and helps to paint them: Round asks for a
 * colour by distance, and PaintRows shares rows among threads.
 */
#include "content/Pictures.h"

#include <thread>

#include "engine/math/Numbers.h"

Shared<Texture> Pictures::Of(int width, int height, std::span<const Colour> colours) {
  std::vector<std::uint8_t> rgba;
  rgba.reserve(colours.size() * 4);
  for (const Colour& colour : colours) {
    for (const float part : {colour.r, colour.g, colour.b, colour.a}) {
      // Clamped first, as a byte can't hold more than 255; 0.5 becomes 128.
      rgba.push_back(static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(part))));
    }
  }
  return Shared<Texture>::Make(width, height, std::move(rgba));
}

Shared<Texture> Pictures::Round(int side, Colour (*colourAt)(float fromMiddle)) {
  std::vector<Colour> colours;
  for (int i = 0; i < side * side; ++i) {
    const Vector2 place = (Vector2(i % side, i / side) + 0.5f) / (static_cast<float>(side) / 2) - 1.0f;
    colours.push_back(colourAt(glm::length(place)));
  }
  return Of(side, side, colours);
}

void Pictures::PaintRows(int height, const std::function<void(int y)>& paint) {
  constexpr int Painters = 8;
  std::vector<std::jthread> painters;
  for (int first = 0; first < Painters; ++first) {
    // Each painter takes every eighth row. The threads are joined when the vector goes, so all
    // rows are done on return, but paint must bear being called from several threads at once.
    painters.emplace_back([&, first] {
      for (int y = first; y < height; y += Painters) paint(y);
    });
  }
}
