/*
 * Gives the corners of simple outlines and turns outlines into points that can be moved inwards
 * later. Each corner becomes an arc whose points keep the corner, its mitre and a normal of their
 * own; Place() works out from these where they lie at some distance inside. Normals point to the
 * right of the way from corner to corner, so the direction in which an outline winds decides which
 * side is outside.
 */
#include "content/modelling/Outline.h"

#include <algorithm>
#include <glm/gtc/constants.hpp>

#include "engine/math/Numbers.h"

namespace {

float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

Vector2 Place(const Corner& corner) { return {corner.x, corner.y}; }

bool IsCounterClockwise(const Outline& outline) {
  float area = 0;
  for (size_t i = 0; i < outline.size(); ++i) {
    area += Cross(Place(outline[i]), Place(outline[(i + 1) % outline.size()]));
  }
  return area > 0;
}

}  // namespace

// The arcs leave almost no edge between them: for a radius of 10 they get 9.8 each, and 0.4 of
// every side stays flat.
Outline Circle(float x, float y, float radius) {
  return Box(x - radius, y - radius, x + radius, y + radius, radius);
}

Outline Box(float left, float bottom, float right, float top, float round) {
  return {{left, bottom, round}, {right, bottom, round}, {right, top, round}, {left, top, round}};
}

Outline Bow(Vector2 middle, float inner, float outer, float from, float to, float round) {
  constexpr int Pieces = 6;
  constexpr float Smooth = 60;
  Outline bow;
  const auto add = [&](float radius, int piece) {
    const float angle = glm::radians(from + (to - from) * static_cast<float>(piece) / Pieces);
    const bool isEnd = piece == 0 || piece == Pieces;
    bow.push_back(
        {middle.x - radius * std::cos(angle), middle.y - radius * std::sin(angle), isEnd ? round : Smooth});
  };
  for (int i = 0; i <= Pieces; ++i) add(outer, i);
  for (int i = Pieces; i >= 0; --i) add(inner, i);
  return bow;
}

// Radius 8 gives 0.28; below about 0.44 the widest step holds.
float ArcStep(float radius) {
  constexpr float Off = 0.08f, Widest = 1.2f;
  return std::min(Widest, 2 * std::sqrt(2 * Off / std::max(radius, 0.05f)));
}

RoundedOutline::RoundedOutline(Outline outline, Kind kind) {
  const bool isOpen = kind == Kind::Open;
  if (!isOpen && IsCounterClockwise(outline) != (kind == Kind::Solid)) std::ranges::reverse(outline);
  const size_t count = outline.size();
  points_.reserve(count * 4);
  for (size_t i = 0; i < count; ++i) {
    const Vector2 here = ::Place(outline[i]);
    const Vector2 before = here - ::Place(outline[(i + count - 1) % count]);
    const Vector2 after = ::Place(outline[(i + 1) % count]) - here;
    if (isOpen && (i == 0 || i + 1 == count)) {
      const Vector2 way = glm::normalize(i == 0 ? after : before), normal(way.y, -way.x);
      points_.push_back({here, normal, normal, 0});
      continue;
    }
    // Two neighbouring arcs share the edge between them; next to a loose end one may have nearly all of it.
    const float shareBefore = isOpen && i == 1 ? 0.95f : 0.49f;
    const float shareAfter = isOpen && i + 2 == count ? 0.95f : 0.49f;
    AddCorner(outline[i], before, after,
              std::min(glm::length(before) * shareBefore, glm::length(after) * shareAfter));
  }
}

void RoundedOutline::AddCorner(const Corner& corner, Vector2 before, Vector2 after, float longest) {
  constexpr float Straight = 0.01f, Sharp = 0.5f, SharpRadius = 1.6f, Invisible = 0.25f;
  constexpr int MostSteps = 14;
  // Neighbouring corners must not lie in the same place: an edge without length has no way.
  const Vector2 wayBefore = glm::normalize(before), wayAfter = glm::normalize(after);
  const Vector2 normalBefore(wayBefore.y, -wayBefore.x), normalAfter(wayAfter.y, -wayAfter.x);
  const float turn = std::atan2(Cross(wayBefore, wayAfter), glm::dot(wayBefore, wayAfter));
  if (std::abs(turn) < Straight) {
    points_.push_back({::Place(corner), normalBefore, normalBefore, 0});
    return;
  }
  const float tangent = std::tan(std::min(std::abs(turn), 3.0f) / 2);
  // An arc takes radius * tangent from both edges: at a right angle with 4.9 to spare, a round of
  // 5 becomes 4.9.
  const float radius = std::max(0.01f, std::min(corner.round, longest / tangent));
  // Moving the corner by this moves both edges by 1: normals (1, 0) and (0, 1) give (1, 1). The
  // lower limit keeps hairpins from shooting far out.
  const Vector2 mitre =
      (normalBefore + normalAfter) / std::max(0.1f, 1 + glm::dot(normalBefore, normalAfter));
  const int steps = radius < Invisible ? 1 : std::clamp(Ceil(std::abs(turn) / ArcStep(radius)), 1, MostSteps);
  for (int i = 0; i <= steps; ++i) {
    const float angle = turn * static_cast<float>(i) / static_cast<float>(steps);
    const float sine = std::sin(angle), cosine = std::cos(angle);
    const Vector2 normal(normalBefore.x * cosine - normalBefore.y * sine,
                         normalBefore.x * sine + normalBefore.y * cosine);
    const bool isWorn = i > 0 && i < steps && turn > Sharp && radius < SharpRadius;
    points_.push_back({::Place(corner), mitre, normal, turn > 0 ? radius : -radius, isWorn ? 1.0f : 0.0f});
  }
}

// With a radius of 2, 0.5 inside leaves an arc of 1.5 around the same middle, as the mitre still
// counts 2. From 2 on, the arc's points meet in one place but stay as many. Arcs that turn inwards
// grow instead.
Vector2 RoundedOutline::Place(const Point& point, float inside) {
  const float left = point.radius > 0 ? std::max(point.radius - inside, 0.0f) : point.radius - inside;
  return point.corner + point.normal * left - point.mitre * (inside + left);
}
