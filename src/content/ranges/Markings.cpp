#include "content/ranges/Markings.h"

#include <algorithm>
#include <array>
#include <glm/gtc/constants.hpp>

namespace {

constexpr float Lower = 0.0004f;  // metres, than the mark before

// How much of the ground one pixel covers in that direction, so far from the player's feet. Ahead of him, the
// ground is seen shortened. He may have taken a step.
float PixelAt(Vector2 from, Vector2 way) {
  constexpr float EyeHeight = 1.62f, Step = 1, PixelsAtOneMetre = 750;
  const float away = std::max(1.0f, glm::length(from)), ahead = std::abs(glm::dot(way, from)) + Step;
  return std::max(1.0f, ahead / EyeHeight) * away / PixelsAtOneMetre;
}

// Through all points, bent smoothly.
std::vector<Vector2> Smooth(std::span<const Vector2> way, float apart) {
  std::vector<Vector2> points;
  for (size_t i = 0; i + 1 < way.size(); ++i) {
    const Vector2 from = way[i], to = way[i + 1], before = i > 0 ? way[i - 1] : from,
                  after = i + 2 < way.size() ? way[i + 2] : to;
    const int steps = std::max(1, static_cast<int>(glm::distance(from, to) / apart));
    for (int step = 0; step < steps; ++step) {
      const float t = static_cast<float>(step) / static_cast<float>(steps);
      points.push_back(0.5f * (2.0f * from + t * (to - before) +
                               t * t * (2.0f * before - 5.0f * from + 4.0f * to - after) +
                               t * t * t * (3.0f * from - before - 3.0f * to + after)));
    }
  }
  points.push_back(way.back());
  return points;
}

}  // namespace

Mesh::Vertex Markings::At(Vector2 point, Colour colour, float part) const {
  return {
      {point.x, height_, point.y}, Up, {}, tintOfGround_(point.x, point.y) * Lerp(Colour{}, colour, part)};
}

void Markings::Line(std::span<const Vector2> way, float wide, Colour colour, float soft) {
  height_ -= Lower;
  const auto first = static_cast<std::uint32_t>(ground_.vertices.size());
  for (size_t i = 0; i < way.size(); ++i) {
    const Vector2 along = glm::normalize(way[std::min(i + 1, way.size() - 1)] - way[i > 0 ? i - 1 : 0]),
                  across(along.y, -along.x);
    // Its edges fade over a pixel, which leaves the colour as much room as before.
    const float half = wide / 2,
                fading = std::clamp(0.5f * PixelAt(way[i] - player_, across), soft, 0.04f + 3 * half),
                outer = half + fading, inner = std::abs(half - fading), part = wide / (outer + inner);
    for (const auto& [aside, of] : {std::pair(-outer, 0.0f), {-inner, part}, {inner, part}, {outer, 0.0f}}) {
      ground_.vertices.push_back(At(way[i] + across * aside, colour, of));
    }
  }
  for (std::uint32_t i = first; i + 4 < ground_.vertices.size(); ++i) {
    if ((i - first) % 4 == 3) continue;
    ground_.triangles.insert(ground_.triangles.end(), {i, i + 4, i + 1, i + 1, i + 4, i + 5});
  }
}

void Markings::Line(Vector2 from, Vector2 to, float wide, Colour colour) {
  constexpr float Apart = 3;
  Line(Smooth(std::array{from, to}, Apart), wide, colour);
}

void Markings::Joint(Vector2 from, Vector2 to, float wide, Colour colour) {
  constexpr float Unbroken = 2;  // pixels, where few are drawn and none are smoothed
  height_ -= Lower;
  const Vector2 along = glm::normalize(to - from), across(along.y, -along.x);
  auto next = static_cast<std::uint32_t>(ground_.vertices.size());
  for (const Vector2& point : Smooth(std::array{from, to}, 2)) {
    const float drawn = std::max(wide, Unbroken * PixelAt(point - player_, across));
    for (const float side : {-0.5f, 0.5f})
      ground_.vertices.push_back(At(point + across * (side * drawn), colour, wide / drawn));
    if (point == to) break;
    ground_.triangles.insert(ground_.triangles.end(),
                             {next, next + 2, next + 1, next + 1, next + 2, next + 3});
    next += 2;
  }
}

void Markings::Tyres(std::span<const Vector2> way) {
  constexpr float Apart = 1.7f, Wide = 0.24f, Soft = 0.07f;
  constexpr Colour Rubber{0.5f, 0.5f, 0.52f};
  const std::vector<Vector2> middle = Smooth(way, 0.8f);
  for (const float side : {-Apart / 2, Apart / 2}) {
    std::vector<Vector2> track;
    for (size_t i = 0; i + 1 < middle.size(); ++i) {
      const Vector2 along = glm::normalize(middle[i + 1] - middle[i]);
      track.push_back(middle[i] + Vector2(along.y, -along.x) * side);
    }
    Line(track, Wide, Rubber, Soft);
  }
}

void Markings::Stain(Vector2 middle, float radius, Colour colour) {
  height_ -= Lower;
  constexpr std::uint32_t Around = 20;
  const auto first = static_cast<std::uint32_t>(ground_.vertices.size());
  ground_.vertices.push_back(At(middle, colour, 1));
  for (std::uint32_t i = 0; i < Around; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / Around;
    const float uneven =
        radius * (0.8f + 0.12f * std::sin(2 * angle + middle.x) + 0.08f * std::sin(5 * angle));
    const Vector2 way = Vector2(std::sin(angle), std::cos(angle)) * uneven;
    ground_.vertices.push_back(At(middle + way * 0.5f, colour, 0.8f));
    ground_.vertices.push_back(At(middle + way, colour, 0));
    const std::uint32_t inner = first + 1 + 2 * i, next = first + 1 + 2 * ((i + 1) % Around);
    ground_.triangles.insert(ground_.triangles.end(),
                             {first, inner, next, inner, inner + 1, next, next, inner + 1, next + 1});
  }
}
