/*
 * Makes coarser copies of a mesh in two ways, both of which keep its division into parts. Of
 * merges the vertices in each cube of a grid and drops the triangles that collapse, which is
 * simple but rough. Within leaves the choice of triangles to meshoptimizer, bounded by a distance,
 * and then copies the vertices still in use.
 */
#include "content/modelling/Coarse.h"

#include <meshoptimizer.h>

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
    // The first vertex in a cube stands for all later ones, with everything it carries. Rounding
    // is downwards, so for a side of 0.1 an x of -0.05 falls into cell -1, not into 0 together
    // with 0.05.
    const auto [found, isNew] = cells.try_emplace({Floor(at.x), Floor(at.y), Floor(at.z)}, next);
    places.push_back(found->second);
    if (isNew) coarse->vertices.push_back(vertex);
  }
  for (size_t i = 0, part = 0; i < fine.triangles.size(); i += 3) {
    // A loop, since empty parts may begin at the same triangle; each keeps its entry, so that the
    // parts keep their numbers.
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

Shared<Mesh> Coarse::Within(const Mesh& fine, float off) {
  constexpr std::uint32_t None = ~0u;
  const auto coarse = Shared<Mesh>::Make();
  coarse->occlusion = fine.occlusion;
  if (fine.vertices.empty()) return coarse;
  const float* const places = &fine.vertices.front().position.x;
  const size_t count = fine.vertices.size(), apart = sizeof(Mesh::Vertex);
  // The library measures errors relative to the size of the mesh: at a scale of 2, a distance of
  // 0.01 becomes 0.005. The target count below is 0, so that this error alone sets the limit.
  const float error = off / meshopt_simplifyScale(places, count, apart);
  // The new numbers of vertices hold across all parts, so that a vertex used by two of them is
  // copied once.
  std::vector<std::uint32_t> left, kept(count, None);
  for (size_t part = 0, from = 0; part <= fine.furtherParts.size(); ++part) {
    const size_t to = part < fine.furtherParts.size() ? fine.furtherParts[part] : fine.triangles.size();
    left.resize(to - from);
    left.resize(
        meshopt_simplify(left.data(), &fine.triangles[from], to - from, places, count, apart, 0, error));
    for (const std::uint32_t corner : left) {
      if (kept[corner] == None) {
        kept[corner] = static_cast<std::uint32_t>(coarse->vertices.size());
        coarse->vertices.push_back(fine.vertices[corner]);
      }
      coarse->triangles.push_back(kept[corner]);
    }
    if (part < fine.furtherParts.size()) {
      coarse->furtherParts.push_back(static_cast<std::uint32_t>(coarse->triangles.size()));
    }
    from = to;
  }
  return coarse;
}
