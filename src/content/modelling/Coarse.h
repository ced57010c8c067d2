// A model as it looks from afar, with far fewer triangles.
#pragma once

#include "engine/render/Mesh.h"

namespace Coarse {

// All vertices within a cube of that side become one.
Shared<Mesh> Of(const Mesh& fine, float side);

}  // namespace Coarse
