/*
 * Turns the wanted size into a resource name: "Wall" becomes "Wall_small" when small, while black
 * ignores the name given.
 */
#include "device/AssetHandler.h"

#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"

Shared<Texture> AssetHandler::LoadTexture(const std::string& textureName, TextureSize textureType) {
  if (textureType == TextureSize::Black) return BlackTexture();
  return Resources::Load<Texture>(textureType == TextureSize::Small ? textureName + "_small" : textureName);
}

Shared<Texture> AssetHandler::BlackTexture() { return Resources::Load<Texture>("Black"); }
