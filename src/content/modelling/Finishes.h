// What models are made of: a table of materials for the shader "Modelled".
#pragma once

#include "engine/render/Material.h"

enum class Finish {
  Blued,       // polished steel
  Phosphated,  // matt steel
  Anodised,    // aluminium
  Steel,       // bare
  Stainless,   // satin
  Polymer,
  Checkered,  // plastic grips
  Rubber,
  Walnut,    // solid, grown along the weapon
  GripWood,  // solid, grown upright
  Brass,
  Copper,
  Bore,  // the dark inside of barrels, holes and slots
  RedPlastic,
  RedPaint,
  WhitePaint,
  Bench,
  Mat,
  Timber,  // from here on for places, where one unit is a metre
  Post,    // solid, grown upright
  Paper,
  Ink,
  Iron,
  Board,
  Olive,
  YellowPaint,
  GreenPaint,
  RedBoard,
  Lamp,
  Turf,
  Grass,
  Floor,
  Plaster,
  Foam,
  RubberWall,
  Concrete,  // outdoors
  Stucco,
  Bricks,
  Tiles,
  Cobbles,
  Sacking,  // bags of sand
  YellowBarrel,
  GreenBarrel,
  RedSheet,
  BlueSheet,
  GreySheet,
  GreenShutter,
  GreyShutter,
  Glove,   // leather, in its mesh's colours
  Fabric,  // cloth, in its mesh's colours
  Drill,   // cloth of uniforms
  Enamel,  // shiny paint, in its mesh's colours
  Count
};

namespace Finishes {

// Whether it is a surface that camouflage covers.
bool TakesPaint(Finish finish);

// Shared by all that wear it. Its pictures are made when it is first asked for.
Shared<Material> Of(Finish finish);
// For meshes whose vertices' colours hold all light that falls on them.
Shared<Material> Baked(Finish finish);

}  // namespace Finishes
