// Tubes with lenses that several sights are made around. Millimetres.
#pragma once

#include "content/items/Item.h"

namespace Optics {

struct Telescope {
  float from, to;           // along the weapon
  float ocular, objective;  // radii of its ends
  float tube = 13.5f;
  float height = 38, aside = 0;  // of its axis
  float turret = 0.46f;          // where its knobs are, as a part of its length
  float knob = 16;               // how high they are
  Finish finish = Finish::Anodised;
  bool hasRings = true;  // that hold it on a rail
};
void AddTelescope(Model& model, const Telescope& telescope);

}  // namespace Optics
