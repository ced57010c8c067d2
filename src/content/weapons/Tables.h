// The weapons that are modelled, each a table of its parts in a file of its own, what they shoot, and
// what keeps them running.
#pragma once

#include "content/modelling/Model.h"

namespace Tables {

Model M9();      // a pistol with an open slide
Model XVR460();  // a revolver for five long cartridges
Model AK47();    // the one with a milled receiver
Model M870();    // a pump shotgun

Model Cartridge9x19();
Model Cartridge460();
Model Cartridge762x39();
Model Shell12();

Model Screwdriver();
Model OilBottle();

}  // namespace Tables
