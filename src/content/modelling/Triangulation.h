// Fills a polygon with triangles.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/Math.h"

// The first ring is the outline, counter-clockwise; the others are holes in it, clockwise. Rings hold indices
// of points, and so do the triangles, three each.
std::vector<std::uint32_t> Triangulate(const std::vector<Vector2>& points,
                                       std::vector<std::vector<std::uint32_t>> rings);
