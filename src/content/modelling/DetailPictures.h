// What surfaces look like from close by: pictures that repeat without a seam, made when they are first asked
// for.
#pragma once

#include "engine/render/Texture.h"

// As the shader "Modelled" reads them: how the surface leans (red, green), its shade (blue), roughness
// (alpha).
enum class Detail { Plain, Brushed, Cast, Stippled, Checkered, Wood, Planks, Cloth, Leather };

namespace DetailPictures {

Shared<Texture> Of(Detail detail);

// From 0 to 1, the same again after the period.
float Noise(float x, float y, int period);
float Clouds(float x, float y, int period, int octaves);  // noise in several sizes

}  // namespace DetailPictures
