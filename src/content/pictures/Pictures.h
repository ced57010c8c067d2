// Makes textures of pictures that are painted in code, when somebody needs them (see Texture::Painter).
#pragma once

#include <functional>
#include <vector>

#include "engine/render/Texture.h"

namespace Pictures {

// Rows from the bottom up.
Shared<Texture> Of(int width, int height, std::function<std::vector<Colour>()> paint);
// Each pixel by itself, counted from the bottom left.
Shared<Texture> Of(int width, int height, std::function<Colour(int x, int y)> colourAt);
// A square whose colour depends on how far a point is from the middle; its edges are 1 away.
Shared<Texture> Round(int side, Colour (*colourAt)(float fromMiddle));

// The pixels of half the width and half the height.
std::vector<std::uint8_t> Halved(const Texture& picture);

// Paints every row of a large picture, several at the same time.
void PaintRows(int height, const std::function<void(int y)>& paint, int atOnce = 8);

}  // namespace Pictures
