/*
 * Splits a mesh into chunks of neighbouring triangles. A list of their middles is halved again and
 * again in place, at the median along the longest side, until each piece is small enough. The
 * corners of a piece then go through With, which copies the vertices they use and numbers them
 * anew.
 */
#include "content/modelling/Chunks.h"

#include <algorithm>
#include <unordered_map>

namespace {

struct Triangle {
  Vector3 middle;
  size_t corner;  // the first of three in the whole mesh
};

Shared<Mesh> Chunk(const Mesh& whole, std::span<Triangle> triangles) {
  std::ranges::sort(triangles, {}, &Triangle::corner);  // as they were, for those that lie on each other
  std::vector<std::uint32_t> corners;
  for (const Triangle& triangle : triangles) {
    for (size_t i = 0; i < 3; ++i) corners.push_back(whole.triangles[triangle.corner + i]);
  }
  return Shared<Mesh>::Make(Chunks::With(whole, corners));
}

// Halves what is too much across its longest side.
void Divide(const Mesh& whole, std::span<Triangle> triangles, size_t most,
            std::vector<Shared<Mesh>>& chunks) {
  if (triangles.size() <= most) return chunks.push_back(Chunk(whole, triangles));
  Vector3 low = triangles.front().middle, high = low;
  for (const Triangle& triangle : triangles) {
    low = glm::min(low, triangle.middle);
    high = glm::max(high, triangle.middle);
  }
  const Vector3 size = high - low;
  const int axis = size.x >= size.y && size.x >= size.z ? 0 : size.z >= size.y ? 2 : 1;
  const auto half = triangles.size() / 2;
  // Only parts the triangles at the median, which is cheaper than sorting them. By count both
  // halves are equal but for one, however unevenly the triangles lie.
  std::ranges::nth_element(triangles, triangles.begin() + static_cast<std::ptrdiff_t>(half), {},
                           [&](const Triangle& triangle) { return triangle.middle[axis]; });
  Divide(whole, triangles.first(half), most, chunks);
  Divide(whole, triangles.subspan(half), most, chunks);
}

}  // namespace

Mesh Chunks::With(const Mesh& whole, std::span<const std::uint32_t> corners) {
  Mesh chunk;
  chunk.triangles.reserve(corners.size());
  // From the number of a vertex in the whole to that in the chunk: corners 5, 9, 5 become 0, 1, 0
  // with two vertices.
  std::unordered_map<std::uint32_t, std::uint32_t> taken;
  for (const std::uint32_t corner : corners) {
    const auto next = static_cast<std::uint32_t>(chunk.vertices.size());
    const auto [vertex, isNew] = taken.try_emplace(corner, next);
    if (isNew) chunk.vertices.push_back(whole.vertices[corner]);
    chunk.triangles.push_back(vertex->second);
  }
  chunk.vertices.shrink_to_fit();
  return chunk;
}

std::vector<Shared<Mesh>> Chunks::Of(const Shared<Mesh>& whole, size_t most) {
  if (whole->triangles.size() / 3 <= most) return {whole};
  std::vector<Triangle> triangles;
  for (size_t i = 0; i + 2 < whole->triangles.size(); i += 3) {
    const auto corner = [&](size_t j) { return whole->vertices[whole->triangles[i + j]].position; };
    triangles.push_back({(corner(0) + corner(1) + corner(2)) / 3.0f, i});
  }
  std::vector<Shared<Mesh>> chunks;
  Divide(*whole, triangles, most, chunks);
  return chunks;
}
