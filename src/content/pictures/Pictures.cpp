/*
 * Wraps painting functions into textures and helps with large pictures. Both the version by pixel
 * and Round end in the first Of, which turns colours into bytes inside the function given to the
 * texture. The painters are kept in there, so whatever they refer to has to live as long as the
 * texture may call them.
 */
#include "content/pictures/Pictures.h"

#include <thread>

#include "engine/math/Numbers.h"
#include "engine/platform/Processors.h"

Shared<Texture> Pictures::Of(int width, int height, std::function<std::vector<Colour>()> paint) {
  return Shared<Texture>::Make(width, height, [paint = std::move(paint)] {
    const std::vector<Colour> colours = paint();
    std::vector<std::uint8_t> rgba;
    rgba.reserve(colours.size() * 4);
    for (const Colour& colour : colours) {
      for (const float part : {colour.r, colour.g, colour.b, colour.a}) {
        // Clamped first, since a value outside 0 to 1 wouldn't fit into a byte. 0.5 becomes 127.5
        // and then 128.
        rgba.push_back(static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(part))));
      }
    }
    return rgba;
  });
}

Shared<Texture> Pictures::Of(int width, int height, std::function<Colour(int x, int y)> colourAt) {
  return Of(width, height, [=, colourAt = std::move(colourAt)] {
    std::vector<Colour> colours;
    colours.reserve(static_cast<size_t>(width) * static_cast<size_t>(height));
    for (int y = 0; y < height; ++y) {
      for (int x = 0; x < width; ++x) colours.push_back(colourAt(x, y));
    }
    return colours;
  });
}

Shared<Texture> Pictures::Round(int side, Colour (*colourAt)(float fromMiddle)) {
  return Of(side, side, [=](int x, int y) {
    // Measured at the pixel's middle: with a side of 128 the first is at 0.5 / 64 - 1 = -0.992.
    // Corners are about 1.4 away, so colourAt has to answer beyond 1.
    return colourAt(glm::length((Vector2(x, y) + 0.5f) / (static_cast<float>(side) / 2) - 1.0f));
  });
}

std::vector<std::uint8_t> Pictures::Halved(const Texture& picture) {
  const std::vector<std::uint8_t>& rgba = picture.Pixels();
  const auto width = static_cast<size_t>(picture.Width() / 2),
             height = static_cast<size_t>(picture.Height() / 2);
  const size_t row = static_cast<size_t>(picture.Width()) * 4;
  std::vector<std::uint8_t> halved(width * height * 4);
  auto to = halved.begin();
  for (size_t y = 0; y < height; ++y) {
    for (size_t x = 0; x < width; ++x) {
      // Two rows down and two pixels of four bytes across for each new pixel. An odd last row or
      // column is left out.
      const std::uint8_t* from = &rgba[2 * y * row + 8 * x];
      for (int part = 0; part < 4; ++part, ++from) {
        *to++ = static_cast<std::uint8_t>((from[0] + from[4] + from[row] + from[row + 4] + 2) / 4);
      }
    }
  }
  return halved;
}

// Painter 3 of 8 takes rows 3, 11, 19 and so on, which spreads costly regions evenly. The threads
// join when the vector goes, so the call returns after the last row and the references stay valid.
// Paint must bear being called from several threads; once the processors have ended, the remaining
// rows stay unpainted.
void Pictures::PaintRows(int height, const std::function<void(int y)>& paint, int atOnce) {
  std::vector<std::jthread> painters;
  for (int first = 0; first < atOnce; ++first) {
    painters.emplace_back([&, first] {
      for (int y = first; y < height && !Processors::hasEnded; y += atOnce) paint(y);
    });
  }
}
