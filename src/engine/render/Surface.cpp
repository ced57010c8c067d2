/*
 * Reads a material's named values once into the flat fields of a Surface, and then compares
 * surfaces by them. The constructor goes from what every shader needs to what only lit and then
 * modelled ones do, and leaves the rest at its defaults. LooksLike and Number work on these fields
 * alone, without the material.
 */
#include "engine/render/Surface.h"

#include "engine/render/Fingerprint.h"
#include "engine/render/Texture.h"

namespace {

Vector3 LightOf(Colour colour) { return {colour.r, colour.g, colour.b}; }

}  // namespace

Surface::Surface(const Material& material)
    : shader(&Shader::Named(material.shader)),
      texture(material.texture.Get()),
      scale(material.textureScale),
      offset(material.textureOffset),
      sway(material.Float("_Sway")),
      colour(material.colour) {
  // An unlit surface ignores light maps and the like, so such values left in its material can't
  // make two surfaces differ.
  if (!shader->lit) return;
  lightMap = material.NamedTexture("_LightMap").Get();
  if (shader->camouflaged) {
    blend = Clamp01(material.Float("_Blend"));
    // At a blend of 0 the pattern can't be seen: its picture stays null and its scale {1, 1},
    // whatever the material names.
    if (blend > 0) camouflage = material.NamedTexture("_CamoTex").Get();
    if (camouflage) camouflageScale = material.TextureScale("_CamoTex");
  }
  if (shader->reflects) reflection = material.NamedTexture("_ReflTex").Get();
  // The specular picture and the turn only matter to a reflection, so they are read only when
  // there is one.
  if (reflection) {
    specular = material.NamedTexture("_SpecTex").Get();
    reflectionTurn = glm::mat3(material.NamedMatrix("_Rotation"));
  }
  if (!shader->modelled) return;
  ReadStuff(material);
  // ReadStuff has just taken this colour as stuff.light, so it has to run first. White keeps the
  // colour from counting twice; alpha stays.
  colour = {1, 1, 1, colour.a};
}

void Surface::ReadStuff(const Material& material) {
  stuff.dark = LightOf(material.NamedColour("_DarkColor"));
  stuff.light = LightOf(material.colour);
  stuff.mirrored = LightOf(material.NamedColour("_Mirrored"));
  stuff.earth = LightOf(material.NamedColour("_Earth"));
  stuff.roughness = Clamp01(material.Float("_Roughness"));
  stuff.bumps = material.Float("_Bumps");
  stuff.wear = material.Float("_Wear");
  stuff.glow = material.Float("_Glow");
  stuff.detail = material.NamedTexture("_DetailTex").Get();
  // Zero or less keeps the default, here 1 and for the shade 0.5.
  if (const float size = material.Float("_DetailSize"); size > 0) stuff.detailSize = size;
  if (const float shade = material.Float("_Shade"); shade > 0) stuff.shade = shade;
  const float grain = material.Float("_Grain");
  stuff.grain = grain == 1   ? Stuff::Grain::Lengthwise
                : grain == 2 ? Stuff::Grain::Upright
                             : Stuff::Grain::None;
  stuff.isVaried = material.Float("_Varied") > 0;
  stuff.isBaked = material.Float("_Baked") > 0;
}

bool Surface::LooksLike(const Surface& other) const {
  return shader == other.shader && texture == other.texture && scale == other.scale &&
         offset == other.offset && sway == other.sway && lightMap == other.lightMap &&
         specular == other.specular && camouflage == other.camouflage &&
         camouflageScale == other.camouflageScale && blend == other.blend && reflection == other.reflection &&
         reflectionTurn == other.reflectionTurn;
}

std::uint64_t Surface::Number() const {
  Fingerprint all;
  for (const Texture* picture : {texture, lightMap, specular, camouflage, reflection, stuff.detail}) {
    // A missing picture adds 0 rather than nothing, so one picture in two different roles gives
    // different numbers.
    all.Add(picture ? picture->Number() : 0);
  }
  all.Add(shader, scale, offset, camouflageScale, blend, reflectionTurn, sway, colour);
  // Without ReadStuff the rest of stuff says nothing about this surface, so it stays out.
  if (!shader->modelled) return all.Value();
  all.Add(stuff.dark, stuff.light, stuff.mirrored, stuff.earth, stuff.roughness, stuff.bumps, stuff.wear,
          stuff.glow, stuff.detailSize, stuff.shade, stuff.grain, stuff.isVaried, stuff.isBaked);
  return all.Value();
}
