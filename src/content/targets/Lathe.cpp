#include "content/targets/Lathe.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

Shared<Mesh> Lathe::Turn(const std::vector<Ring>& rings, const Surface& surface, int sides) {
  constexpr float Metres = 0.01f;
  const auto mesh = Shared<Mesh>::Make();
  const float middle = (rings.front().height + rings.back().height) / 2;
  for (const Ring& ring : rings) {
    for (int i = 0; i <= sides; ++i) {
      const float turn = static_cast<float>(i) / static_cast<float>(sides),
                  angle = turn * glm::two_pi<float>();
      const float rib = 1 - surface.ribDepth *
                                std::pow(std::abs(std::cos(angle * static_cast<float>(surface.ribs) / 2)), 6);
      const float radius = ring.radius * (surface.ribs > 0 ? rib : 1);
      mesh->vertices.push_back(
          {.position =
               Vector3(std::sin(angle) * radius, ring.height - middle, std::cos(angle) * radius) * Metres,
           .texture = {},
           .colour = surface.colour(turn, ring.height)});
    }
  }
  const auto row = static_cast<std::uint32_t>(sides) + 1;
  for (std::uint32_t ring = 0; ring + 1 < rings.size(); ++ring) {
    for (std::uint32_t i = ring * row; i + 1 < (ring + 1) * row; ++i) {
      mesh->triangles.insert(mesh->triangles.end(), {i, i + 1, i + row, i + 1, i + row + 1, i + row});
    }
  }
  mesh->ComputeNormals();
  for (std::uint32_t first = 0; first < mesh->vertices.size(); first += row) {  // no seam where it closes
    Vector3 &begin = mesh->vertices[first].normal, &end = mesh->vertices[first + row - 1].normal;
    begin = end = glm::normalize(begin + end);
  }
  return mesh;
}
