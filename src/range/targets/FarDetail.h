// How much of a figure can be made out from where the player stands, and so how finely it is drawn.
#pragma once

#include <cstddef>

#include "engine/math/Math.h"

class Camera;

namespace FarDetail {

float PixelsForMetre(const Camera& eye, Vector3 place);

// Which of a part's meshes is fine enough, from 0, the finest.
size_t LevelFor(float pixelsForMetre, size_t levels);
// Whether one shadow for the whole body does.
bool IsShadowInOne(float pixelsForMetre);

}  // namespace FarDetail
