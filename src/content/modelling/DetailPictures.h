// What surfaces look like from close by: pictures that repeat without a seam, made when they are first asked
// for.
#pragma once

#include "engine/render/Texture.h"

// As the shader "Modelled" reads them: how the surface leans (red, green), its shade (blue), roughness
// (alpha).
enum class Detail {
  Plain,
  Brushed,
  Cast,
  Checkered,
  Wood,
  Planks,
  Cloth,
  Concrete,
  Grass,
  Sand,
  Foam,
  Bricks,
  Tiles,
  Bags,
  Sheet,
  Barrel,
  Slats,
  Hide
};

namespace DetailPictures {

Shared<Texture> Of(Detail detail);
// Of the whole picture, known without painting it.
float ShadeOf(Detail detail);

// From 0 to 1, with so many spots across and up a picture: u and v are 0 to 1, and beyond them all repeats.
float Noise(float u, float v, int across, int up);
float Clouds(float u, float v, int across, int up, int octaves);  // noise in several sizes

}  // namespace DetailPictures
