// Words as flat meshes, for signs and stencils.
#pragma once

#include <string_view>

#include "engine/render/Mesh.h"

namespace Lettering {

// Towards -z, around the origin. Its capitals are one unit high.
Mesh Of(std::string_view text);

}  // namespace Lettering
