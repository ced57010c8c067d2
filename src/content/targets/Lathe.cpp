/*
 * Turns a profile of rings into a round mesh. Smooth first lays a curve through the rings, then
 * Turn sets a row of vertices for each ring of that curve and joins neighbouring rows with
 * triangles. The list must not be empty, as its first and last rings are read without a check.
 */
#include "content/targets/Lathe.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

namespace {

constexpr int Sides = 28, Steps = 4;  // around, and from a ring to the next

std::vector<Lathe::Ring> Smooth(const std::vector<Lathe::Ring>& rings) {
  std::vector<Lathe::Ring> smooth;
  const auto at = [&](size_t i) { return Vector2(rings[i].height, rings[i].radius); };
  for (size_t i = 0; i + 1 < rings.size(); ++i) {
    // The end rings stand in for the neighbours that they lack.
    const Vector2 before = at(i > 0 ? i - 1 : 0), from = at(i), to = at(i + 1),
                  after = at(std::min(i + 2, rings.size() - 1));
    const float length = glm::distance(from, to);
    // No bend overshoots where a short piece follows a long one.
    const auto slope = [length](Vector2 a, Vector2 b) {
      // Only the direction is taken from the neighbours; two equal points give no slope instead of
      // a division by 0.
      const float way = glm::distance(a, b);
      return way > 0 ? (b - a) / way * length : Vector2(0);
    };
    // t stops at 0.75, since the next piece begins with its own ring; only the last is added
    // below. Five rings become 4 * 4 + 1 = 17.
    for (int step = 0; step < Steps; ++step) {
      const float t = static_cast<float>(step) / Steps, square = t * t, cube = square * t;
      const Vector2 point = from * (2 * cube - 3 * square + 1) + to * (3 * square - 2 * cube) +
                            slope(before, to) * (cube - 2 * square + t) +
                            slope(from, after) * (cube - square);
      smooth.push_back({point.x, std::max(0.0f, point.y)});
    }
  }
  smooth.push_back(rings.back());
  return smooth;
}

}  // namespace

Shared<Mesh> Lathe::Turn(const std::vector<Ring>& rings, const Surface& surface) {
  constexpr float Metres = 0.01f;
  const auto mesh = Shared<Mesh>::Make();
  const std::vector<Ring> smooth = Smooth(rings);
  const float middle = (rings.front().height + rings.back().height) / 2;
  for (const Ring& ring : smooth) {
    for (int i = 0; i <= Sides; ++i) {
      // The last column stands exactly on the first, as 28 % 28 is 0.
      const float turn = static_cast<float>(i % Sides) / Sides, angle = turn * glm::two_pi<float>();
      const float radius = ring.radius * (surface.swell ? surface.swell(turn, ring.height) : 1);
      const Vector3 place(std::sin(angle) * radius, ring.height - middle, std::cos(angle) * radius);
      mesh->vertices.push_back(
          {.position = place * Metres, .texture = {}, .colour = surface.colour(turn, ring.height)});
    }
  }
  constexpr std::uint32_t Row = Sides + 1;
  for (std::uint32_t ring = 0; ring + 1 < smooth.size(); ++ring) {
    for (std::uint32_t i = ring * Row; i + 1 < (ring + 1) * Row; ++i) {
      mesh->triangles.insert(mesh->triangles.end(), {i, i + 1, i + Row, i + 1, i + Row + 1, i + Row});
    }
  }
  mesh->ComputeNormals();
  for (std::uint32_t first = 0; first < mesh->vertices.size(); first += Row) {  // no seam where it closes
    Vector3 &begin = mesh->vertices[first].normal, &end = mesh->vertices[first + Row - 1].normal;
    // Either edge column has triangles on one side only, so both get the mean.
    begin = end = Normalised(begin + end);
  }
  return mesh;
}
