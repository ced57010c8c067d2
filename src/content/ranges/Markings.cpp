/*
 * Draws marks as thin sheets of coloured triangles just over the ground, in the ground's own mesh.
 * Each kind of mark steps height_ down, appends its vertices in rows across its way and joins them
 * with Weave; a stain makes a fan of its own instead. PixelAt tells how wide a pixel is at each
 * row, and a mark that is widened to that becomes paler in turn. What is seen is right for one
 * place of the player, so the mesh suits that post.
 */
#include "content/ranges/Markings.h"

#include <algorithm>
#include <array>
#include <bit>
#include <glm/gtc/constants.hpp>

namespace {

// The 0.025 m that the constructor adds has room for 62 steps; a mark after that would sink below
// the ground. Tyres take two steps, all cracks of one call a single one.
constexpr float Lower = 0.0004f;  // metres, than the mark before

// How much of the ground one pixel covers in that direction, so far from the player's feet. Ahead of him, the
// ground is seen shortened. He may have taken a step.
float PixelAt(Vector2 from, Vector2 way) {
  constexpr float EyeHeight = 1.62f, Step = 1, PixelsAtOneMetre = 750;
  // The way is the direction of the mark's width. For a mark 30 m ahead that lies across the view,
  // ahead is 31 and a pixel covers 31 / 1.62 * 30 / 750, about 0.77 m. For one that runs away from
  // the player there, ahead is 1 and it is 0.04 m.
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
    // A Catmull-Rom curve. Each piece leaves out its end, which the next one adds as its start, so
    // no point comes twice; the very last is added after the loop. The way must not be empty.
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

// To the right of a way, at one of its points.
Vector2 Across(std::span<const Vector2> way, size_t at) {
  // Taken from the neighbours on both sides, or from the point itself at an end. These must
  // differ, or there is no direction to normalize.
  const Vector2 along = glm::normalize(way[std::min(at + 1, way.size() - 1)] - way[at > 0 ? at - 1 : 0]);
  return {along.y, -along.x};
}

// How much of old paint is still there. From afar, small flakes become one tone.
float LeftOf(Vector2 point, float step) {
  const float flakes = Terrain::Patches(point.x, point.y, 5, 5),
              years = Terrain::Patches(point.x, point.y, 0.4f, 0.4f);
  // Rows that are close together show hard flakes, with 18 at a step of 0; at a step of 1 it is 2,
  // and the flakes blur. Between 0.12 and 0.92 of the paint is left.
  const float sharp = 18 / (1 + 8 * step);
  return 0.12f + 0.8f * SmoothStep(0, 1, 0.62f + sharp * (flakes - 0.5f) + 2.4f * (years - 0.5f));
}

}  // namespace

Mesh::Vertex Markings::At(Vector2 point, Colour colour, float part) const {
  return {
      {point.x, height_, point.y}, Up, {}, tintOfGround_(point.x, point.y) * Lerp(Colour{}, colour, part)};
}

// Its edges fade over a pixel, which leaves the colour as much room as before.
std::array<Markings::Spot, 4> Markings::Faded(float wide, float pixel, float soft) {
  // The part makes up for the width: a line of 0.1 m with a pixel of 0.3 m gets outer 0.2 and
  // inner 0.1, so its middle has a third of the colour. The soft edge must not exceed 0.04 + 1.5 *
  // wide, the upper limit of the clamp.
  const float half = wide / 2, fading = std::clamp(0.5f * pixel, soft, 0.04f + 3 * half),
              outer = half + fading, inner = std::abs(half - fading), part = wide / (outer + inner);
  return {{{-outer, 0}, {-inner, part}, {inner, part}, {outer, 0}}};
}

void Markings::Weave(std::uint32_t first, std::uint32_t columns) {
  for (std::uint32_t i = first; i + columns < ground_.vertices.size(); ++i) {
    // The last vertex of a row has no neighbour to its right; joining it would stretch a triangle
    // back to the next row's start. The loop runs to the end of the mesh, so this must follow
    // right after the rows were added.
    if ((i - first) % columns == columns - 1) continue;
    ground_.triangles.insert(ground_.triangles.end(),
                             {i, i + columns, i + 1, i + 1, i + columns, i + columns + 1});
  }
}

void Markings::Line(std::span<const Vector2> way, float wide, Colour colour, float soft) {
  height_ -= Lower;
  const auto first = static_cast<std::uint32_t>(ground_.vertices.size());
  for (size_t i = 0; i < way.size(); ++i) {
    const Vector2 across = Across(way, i);
    for (const auto& [aside, part] : Faded(wide, PixelAt(way[i] - player_, across), soft)) {
      ground_.vertices.push_back(At(way[i] + across * aside, colour, part));
    }
  }
  Weave(first, 4);
}

void Markings::Line(Vector2 from, Vector2 to, float wide, Colour colour) {
  constexpr float Apart = 3;
  Line(Smooth(std::array{from, to}, Apart), wide, colour);
}

// Its corners stay where they are while the player walks, or the flakes would change with every step.
void Markings::Paint(Vector2 from, Vector2 to, float wide, Colour colour) {
  constexpr float Apart = 0.15f;
  height_ -= Lower;
  const auto first = static_cast<std::uint32_t>(ground_.vertices.size());
  const Vector2 along = glm::normalize(to - from), across(along.y, -along.x);
  const float length = glm::distance(from, to);
  for (unsigned i = 0;;) {
    const float done = std::min(Apart * static_cast<float>(i), length);
    const Vector2 middle = from + along * done, away = middle - player_;
    const float fine = std::max(Apart, 0.005f * glm::dot(away, away));  // from afar, the ground is shortened
    for (const Spot& spot : Faded(wide, PixelAt(away, across), 0)) {
      const Vector2 point = middle + across * spot.aside;
      ground_.vertices.push_back(At(point, colour, spot.part * LeftOf(point, fine)));
    }
    if (done >= length) break;
    // A power of two, so far rows fall on points that near ones would use as well: at 10 m, fine
    // is 0.5, the step is 2, and i goes from 5 to 6. Since fine is at least Apart, the step is
    // never 0, which the division below needs.
    const unsigned step = std::bit_floor(static_cast<unsigned>(fine / Apart));
    i = (i / step + 1) * step;
  }
  Weave(first, 4);
}

void Markings::Joint(Vector2 from, Vector2 to, float wide, Colour colour) {
  height_ -= Lower;
  AddThin(Smooth(std::array{from, to}, 2), wide, colour);
}

void Markings::Cracks(std::span<const std::vector<Vector2>> ways, float wide, Colour colour) {
  // One height for all of them, so ways that cross would fight for the same pixels.
  height_ -= Lower;
  for (const std::vector<Vector2>& way : ways) AddThin(way, wide, colour);
}

void Markings::AddThin(std::span<const Vector2> way, float wide, Colour colour) {
  constexpr float Unbroken = 2;  // pixels, where few are drawn and none are smoothed
  const auto first = static_cast<std::uint32_t>(ground_.vertices.size());
  for (size_t i = 0; i < way.size(); ++i) {
    const Vector2 across = Across(way, i);
    // A crack of 0.01 m where a pixel covers 0.04 m is drawn 0.08 m wide with an eighth of its
    // colour.
    const float drawn = std::max(wide, Unbroken * PixelAt(way[i] - player_, across));
    for (const float side : {-0.5f, 0.5f})
      ground_.vertices.push_back(At(way[i] + across * (side * drawn), colour, wide / drawn));
  }
  Weave(first, 2);
}

void Markings::Tyres(std::span<const Vector2> way) {
  constexpr float Apart = 1.7f, Wide = 0.24f, Soft = 0.07f;
  constexpr Colour Rubber{0.5f, 0.5f, 0.52f};
  const std::vector<Vector2> middle = Smooth(way, 1.2f);
  for (const float side : {-Apart / 2, Apart / 2}) {
    std::vector<Vector2> track;
    // Moved aside after the smoothing, so the tracks keep their distance in bends. The last point
    // has no next one to take a direction from and is left out.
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
    // Whole multiples of the angle let the outline close after a full turn. It stays between 0.6
    // and 1 times the radius, and middle.x gives stains different shapes.
    const float uneven =
        radius * (0.8f + 0.12f * std::sin(2 * angle + middle.x) + 0.08f * std::sin(5 * angle));
    const Vector2 way = Vector2(std::sin(angle), std::cos(angle)) * uneven;
    ground_.vertices.push_back(At(middle + way * 0.5f, colour, 0.8f));
    ground_.vertices.push_back(At(middle + way, colour, 0));
    // The last slice wraps around to the first vertices of the rings. The others name vertices
    // that the next turn of the loop adds.
    const std::uint32_t inner = first + 1 + 2 * i, next = first + 1 + 2 * ((i + 1) % Around);
    ground_.triangles.insert(ground_.triangles.end(),
                             {first, inner, next, inner, inner + 1, next, next, inner + 1, next + 1});
  }
}
