// The canvas's shapes by their plain names, for tables that are full of them. Edges are rounded a little, as
// those of struck metal are.
#pragma once

#include "content/pictures/Canvas.h"

namespace ShapeWords {

using Shape = Canvas::Shape;

inline constexpr auto Disc = Canvas::Disc;
inline constexpr auto Ring = Canvas::Ring;
inline constexpr auto Arc = Canvas::Arc;
inline constexpr auto Taper = Canvas::Taper;
inline constexpr auto Line = Canvas::Line;
inline constexpr auto Any = Canvas::Any;
inline constexpr auto Within = Canvas::Within;
inline constexpr auto Without = Canvas::Without;
inline constexpr auto Mirrored = Canvas::Mirrored;

inline Shape Oval(Vector2 centre, Vector2 radius) { return Canvas::Oval(centre, radius); }
inline Shape Star(Vector2 centre, float radius, int points = 5, float notch = 0.42f) {
  return Canvas::Star(centre, radius, points, notch);
}
inline Shape Box(Vector2 centre, Vector2 size, float degrees = 0, float round = 0.02f) {
  return Canvas::Placed(Canvas::Rounded(Canvas::Box({0, 0}, size - 2 * round), round), centre, degrees, 1);
}
inline Shape Polygon(std::vector<Vector2> corners) {
  return Canvas::Rounded(Canvas::Polygon(std::move(corners)), 0.015f);
}

}  // namespace ShapeWords
