// Makes textures of pictures that were painted in code.
#pragma once

#include <span>

#include "engine/render/Texture.h"

namespace Pictures {

// Rows from the bottom up.
Shared<Texture> Of(int width, int height, std::span<const Colour> colours);

}  // namespace Pictures
