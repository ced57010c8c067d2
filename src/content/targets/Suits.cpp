/*
 * Builds the signs from discs, boxes and polygons placed around the middle, y upwards, and fills
 * them in a single colour, so that those that overlap run together into one shape.
 */
#include "content/targets/Suits.h"

void Suits::Paint(Canvas& canvas, NominatedIconType suit, Vector2 middle) {
  constexpr Colour Black{0.03f, 0.03f, 0.03f}, Red{0.85f, 0.1f, 0.08f};
  const auto disc = [&](float x, float y, float radius) {
    return Canvas::Disc(middle + Vector2(x, y), radius);
  };
  const auto corners = [&](std::vector<Vector2> points) {
    for (Vector2& point : points) point += middle;
    return Canvas::Polygon(std::move(points));
  };
  const auto shapes = [&]() -> std::vector<Canvas::Shape> {
    switch (suit) {
      case NominatedIconType::SPADE:
        return {disc(-4.5f, -3, 5.5f), disc(4.5f, -3, 5.5f),
                corners({{-9.5f, -0.5f}, {9.5f, -0.5f}, {0, 12}}),
                Canvas::Box(middle + Vector2(0, -8), {3, 9})};
      case NominatedIconType::CLUB:
        return {disc(-5.5f, -2, 5.5f), disc(5.5f, -2, 5.5f), disc(0, 6, 5.5f),
                Canvas::Box(middle + Vector2(0, -7), {3, 12})};
      case NominatedIconType::HEART:
        // Each disc reaches 4 + 5.6 = 9.6 up, and the triangle's tip 11 down.
        return {disc(-4.7f, 4, 5.6f), disc(4.7f, 4, 5.6f), corners({{-9.6f, 1.5f}, {9.6f, 1.5f}, {0, -11}})};
      case NominatedIconType::DIAMOND:
        return {corners({{0, -12}, {9, 0}, {0, 12}, {-9, 0}})};
    }
    // A suit that is not listed has no shapes, so nothing is painted.
    return {};
  }();
  const bool isRed = suit == NominatedIconType::HEART || suit == NominatedIconType::DIAMOND;
  for (const Canvas::Shape& shape : shapes) canvas.Fill(shape, isRed ? Red : Black);
}
