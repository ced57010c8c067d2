#include "engine/render/Surface.h"

Surface::Surface(const Material& material)
    : shader(&Shader::Named(material.shader)),
      texture(material.texture.Get()),
      scale(material.textureScale),
      offset(material.textureOffset),
      colour(material.colour) {
  if (!shader->lit) return;
  lightMap = material.NamedTexture("_LightMap").Get();
  if (shader->camouflaged) {
    blend = Clamp01(material.Float("_Blend"));
    if (blend > 0) camouflage = material.NamedTexture("_CamoTex").Get();
    if (camouflage) camouflageScale = material.TextureScale("_CamoTex");
  }
  if (shader->reflects) reflection = material.NamedTexture("_ReflTex").Get();
  if (reflection) {
    specular = material.NamedTexture("_SpecTex").Get();
    reflectionTurn = glm::mat3(material.NamedMatrix("_Rotation"));
  }
}

bool Surface::LooksLike(const Surface& other) const {
  return shader == other.shader && texture == other.texture && scale == other.scale &&
         offset == other.offset && lightMap == other.lightMap && specular == other.specular &&
         camouflage == other.camouflage && camouflageScale == other.camouflageScale && blend == other.blend &&
         reflection == other.reflection && reflectionTurn == other.reflectionTurn;
}
