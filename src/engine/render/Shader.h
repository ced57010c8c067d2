// What a material's shader does, by name. "Lit", "Unlit", "Transparent", "Sprite", "Additive", "Cutout",
// "Reflective", "Modelled" and "Hole" are there from the start.
#pragma once

#include <string_view>

struct Shader {
  // A hole shows what was drawn before its camera came, and hides all that is behind it.
  enum class Blend { Opaque, Cutout, Transparent, Additive, Hole } blend = Blend::Opaque;
  bool lit = true;
  bool bothSides = false;
  bool isSky = false;  // the picture lies over the vertices' colours, as far as both are opaque, as clouds
                       // do; whatever else is solid is drawn before. Not for what is lit
  bool camouflaged = false;  // lays "_CamoTex" over the surface, as strongly as "_Blend" says
  bool reflects = false;     // mirrors "_ReflTex", the surroundings as a mirror ball shows them, turned by
                             // "_Rotation"
  // Steel, wood, cloth and stone that need no texture coordinates: their pictures are laid on from the side
  // that the surface faces most, lengthwise along z. The material's properties, colours being light:
  //   "_Color", "_DarkColor"  where the detail picture is lightest and darkest
  //   "_Mirrored"             the colour of what it mirrors, seen from the front
  //   "_Roughness", "_Bumps"  0 to 1
  //   "_Wear"                 how much bare steel shows on worn edges
  //   "_Glow"                 light of its own
  //   "_DetailTex"            how the surface leans (red, green), its shade (blue) and roughness (alpha); 128
  //                           is neutral
  //   "_DetailSize"           what one repetition of it takes, in the mesh's units
  //   "_Grain"                1: solid wood along z, 2: along y; 0: none
  //   "_Varied"               1: ground, whose shade also changes slowly so that repetitions don't show; the
  //                           vertices' coordinates move its pictures aside, in the mesh's units
  //   "_Earth"                how much more of each colour there is where the vertices' alpha is low, since
  //                           nothing grows
  //   "_Baked"                1: the vertices' colours hold all light that falls on it
  // It mirrors the sky's surroundings, or a "_ReflTex" of that kind. Camouflage repeats every 1.4 units,
  // times its texture's scale.
  bool modelled = false;

  static void Register(std::string_view name, const Shader& shader);
  static const Shader& Named(std::string_view name);  // "Lit" in place of an unknown one, logged once
};
