// What is too far away to be modelled: a painted picture of sky, hills and woods.
#pragma once

#include "engine/render/Texture.h"

namespace Landscape {

constexpr Vector3 Zenith{0.27f, 0.46f, 0.68f};  // the colour of the clear sky above the picture

// The horizon lies at a part of the height. Takes about half a second: paint it while a place loads, and keep
// it.
Shared<Texture> Paint(int width, int height, float horizon);

// One tree on a clear ground, its foot in the middle of the lower edge.
Shared<Texture> PaintTree(bool isFir, unsigned seed);

}  // namespace Landscape
