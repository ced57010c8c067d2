#pragma once

#include <string>

#include "engine/object/Array.h"

// How one weapon's model takes a camouflage.
struct CamouflageSetting {
  std::string camoGunName;        // the weapon's short name
  Array<float> camoBlend;         // blend strength, tiling of the texture, and a number of no use
  std::string camoMaterial;       // in the weapon's folder of materials
  Array<std::string> camoShader;  // the first with reflections, the third without
};
