// A large mesh in chunks of what lies together, so that only those in view are drawn, and the nearest first.
#pragma once

#include <span>
#include <vector>

#include "engine/render/Mesh.h"

namespace Chunks {

// What these corners of triangles make of a mesh, with no more vertices than they need.
Mesh With(const Mesh& whole, std::span<const std::uint32_t> corners);

// Of this many triangles at most: the mesh itself if it has no more. It has one part.
std::vector<Shared<Mesh>> Of(const Shared<Mesh>& whole, size_t most);

}  // namespace Chunks
