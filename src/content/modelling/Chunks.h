// A large mesh in chunks of what lies together, so that only those in view are drawn, and the nearest first.
#pragma once

#include <vector>

#include "engine/render/Mesh.h"

namespace Chunks {

// Of this many triangles at most: the mesh itself if it has no more. It has one part.
std::vector<Shared<Mesh>> Of(const Shared<Mesh>& whole, size_t most);

}  // namespace Chunks
