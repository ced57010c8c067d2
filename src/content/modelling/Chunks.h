// Meshes taken apart and put together.
#pragma once

#include <span>
#include <vector>

#include "engine/render/Mesh.h"

namespace Chunks {

// What these corners of triangles make of a mesh, with no more vertices than they need.
Mesh With(const Mesh& whole, std::span<const std::uint32_t> corners);

// In chunks of what lies together, so that only those in view are drawn, and the nearest first. Each has this
// many triangles at most; a mesh that has no more stays whole. It has one part.
std::vector<Shared<Mesh>> Of(const Shared<Mesh>& whole, size_t most);

// Adds a mesh to another one, with every vertex as it is there.
template <typename Place>
void Join(Mesh& whole, const Mesh& added, const Place& placed) {
  const auto first = static_cast<std::uint32_t>(whole.vertices.size());
  for (const Mesh::Vertex& vertex : added.vertices) whole.vertices.push_back(placed(vertex));
  for (const std::uint32_t corner : added.triangles) whole.triangles.push_back(first + corner);
}

}  // namespace Chunks
