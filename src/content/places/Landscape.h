// What is too far away to be modelled: painted pictures of hills and woods.
#pragma once

#include "engine/render/Texture.h"

namespace Landscape {

// The clear sky above, and at the horizon, where all that is far away gets lost in it.
constexpr Vector3 Zenith{0.27f, 0.46f, 0.68f}, Haze{0.74f, 0.82f, 0.88f};

// Clear where the sky shows. The horizon lies so many pixels above the lower edge. Takes a while: paint it
// while a place loads, and keep it.
Shared<Texture> Paint(int width, int height, int horizon);

// One tree on a clear ground, its foot in the middle of the lower edge.
Shared<Texture> PaintTree(bool isFir, unsigned seed);

}  // namespace Landscape
