// Noise in space: what makes surfaces of code look grown, woven or worn. All of it lies in 0..1.
#pragma once

#include "engine/math/Four.h"

namespace Noise {

float Dice(int x, int y, int z = 0);  // the same for the same numbers
Four At(const FourPlaces& places);    // smooth, with one value for each unit
float At(Vector3 place);
Four Clouds(FourPlaces places, int octaves);
float Clouds(Vector3 place, int octaves);  // four at most

// How far x is on its way, softly: 0 at the one end, 1 at the other. The ends can stand in either order.
float Between(float from, float to, float x);

}  // namespace Noise
