// What a material's shader does, by name. "Lit", "Unlit", "Transparent", "Sprite", "Additive", "Cutout" and
// "Reflective" are there from the start.
#pragma once

#include <string_view>

struct Shader {
  enum class Blend { Opaque, Cutout, Transparent, Additive } blend = Blend::Opaque;
  bool lit = true;
  bool bothSides = false;
  bool camouflaged = false;  // lays "_CamoTex" over the surface, as strongly as "_Blend" says
  bool reflects = false;     // mirrors "_ReflTex", the surroundings as a mirror ball shows them, turned by
                             // "_Rotation"

  static void Register(std::string_view name, const Shader& shader);
  static const Shader& Named(std::string_view name);  // "Lit" in place of an unknown one, logged once
};
