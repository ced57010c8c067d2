// Weapons side by side on a plain wall.
#pragma once

#include <string>
#include <vector>

#include "engine/object/Shared.h"

class Texture;

namespace Gallery {

// All in the same scale. None where there is no way to draw.
Shared<Texture> Picture(const std::vector<std::string>& weapons);

}  // namespace Gallery
