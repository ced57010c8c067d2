#include "content/Pictures.h"

#include "engine/math/Numbers.h"

Shared<Texture> Pictures::Of(int width, int height, std::span<const Colour> colours) {
  std::vector<std::uint8_t> rgba;
  rgba.reserve(colours.size() * 4);
  for (const Colour& colour : colours) {
    for (const float part : {colour.r, colour.g, colour.b, colour.a}) {
      rgba.push_back(static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(part))));
    }
  }
  return Shared<Texture>::Make(width, height, std::move(rgba));
}
