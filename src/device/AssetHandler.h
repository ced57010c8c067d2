// Loads textures in the size that is wanted.
#pragma once

#include <string>

#include "engine/object/Shared.h"

class Texture;

enum class TextureSize { Full, Small, Black };

class AssetHandler {
 public:
  static Shared<Texture> LoadTexture(const std::string& textureName,
                                     TextureSize textureType = TextureSize::Full);
  static Shared<Texture> BlackTexture();
};
