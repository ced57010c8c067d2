#include "content/modelling/Coarse.h"

#include <array>
#include <map>

#include "engine/math/Numbers.h"

Shared<Mesh> Coarse::Of(const Mesh& fine, float side) {
  const auto coarse = Shared<Mesh>::Make();
  coarse->occlusion = fine.occlusion;
  std::map<std::array<int, 3>, std::uint32_t> cells;
  std::vector<std::uint32_t> places;
  for (const Mesh::Vertex& vertex : fine.vertices) {
    const Vector3 at = vertex.position / side;
    const auto next = static_cast<std::uint32_t>(coarse->vertices.size());
    const auto [found, isNew] = cells.try_emplace({Floor(at.x), Floor(at.y), Floor(at.z)}, next);
    places.push_back(found->second);
    if (isNew) coarse->vertices.push_back(vertex);
  }
  for (size_t i = 0, part = 0; i < fine.triangles.size(); i += 3) {
    while (part < fine.furtherParts.size() && fine.furtherParts[part] <= i) {
      coarse->furtherParts.push_back(static_cast<std::uint32_t>(coarse->triangles.size()));
      ++part;
    }
    const std::uint32_t a = places[fine.triangles[i]], b = places[fine.triangles[i + 1]],
                        c = places[fine.triangles[i + 2]];
    if (a != b && b != c && c != a) coarse->triangles.insert(coarse->triangles.end(), {a, b, c});
  }
  return coarse;
}
