// Makes textures of pictures that were painted in code.
#pragma once

#include <functional>
#include <span>

#include "engine/render/Texture.h"

namespace Pictures {

// Rows from the bottom up.
Shared<Texture> Of(int width, int height, std::span<const Colour> colours);
// A square whose colour depends on how far a point is from the middle; its edges are 1 away.
Shared<Texture> Round(int side, Colour (*colourAt)(float fromMiddle));

// Paints every row of a large picture, several at the same time.
void PaintRows(int height, const std::function<void(int y)>& paint);

}  // namespace Pictures
