// A model as it looks from afar, with far fewer triangles.
#pragma once

#include "engine/render/Mesh.h"

namespace Coarse {

// All vertices within a cube of that side become one.
Shared<Mesh> Of(const Mesh& fine, float side);

// With no more triangles than it takes to stay so near to the surface.
Shared<Mesh> Within(const Mesh& fine, float off);

}  // namespace Coarse
