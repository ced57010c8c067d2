/*
 * Fits the game's picture into a window and turns window pixels into picture pixels. TakeShapeOf
 * may change the shared width while height stays; InWindow and FromWindow then work from both, so
 * places worked out earlier no longer hold.
 */
#include "engine/render/Screen.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/time/Time.h"

bool Screen::StaysOn() { return Time::exactReal - Input::LastUsed() < staysOnFor; }

void Screen::TakeShapeOf(int windowWidth, int windowHeight) {
  constexpr float Narrowest = 1.25f, Widest = 2.4f;
  const auto [shorter, longer] = std::minmax({windowWidth, windowHeight});
  // Counts the longer side first, so 2400 by 1080 and 1080 by 2400 both give a width of 1600 at
  // height 720.
  const float shape = static_cast<float>(longer) / static_cast<float>(std::max(shorter, 1));
  width = RoundHalfEven(static_cast<float>(height) * std::clamp(shape, Narrowest, Widest));
}

Screen::Place Screen::InWindow(int windowWidth, int windowHeight) {
  const float scale = std::min(static_cast<float>(windowWidth) / static_cast<float>(width),
                               static_cast<float>(windowHeight) / static_cast<float>(height));
  const int placeWidth = RoundHalfEven(static_cast<float>(width) * scale);
  const int placeHeight = RoundHalfEven(static_cast<float>(height) * scale);
  return {(windowWidth - placeWidth) / 2, (windowHeight - placeHeight) / 2, placeWidth, placeHeight};
}

Vector2 Screen::FromWindow(Vector2 pixel, int windowWidth, int windowHeight) {
  const Place place = InWindow(windowWidth, windowHeight);
  // A window without area would divide by zero. Pixels in the margins aren't clamped and land
  // outside the picture.
  if (place.width == 0 || place.height == 0) return {0, 0};
  return {(pixel.x - static_cast<float>(place.left)) * static_cast<float>(width) /
              static_cast<float>(place.width),
          (pixel.y - static_cast<float>(place.bottom)) * static_cast<float>(height) /
              static_cast<float>(place.height)};
}
