// What pistols and other short weapons have in common. Millimetres, as all tables here.
#pragma once

#include "content/modelling/Model.h"

namespace Handguns {

// Grooves cut crosswise into both grip plates; the field may have notches.
void Checkering(Part& part, const Outline& field, float surface, float apart, float steep = 60);
// Narrow rails on both sides.
void SideRails(Part& part, Finish finish, float from, float to, float height, float surface);
// Keeps the flash from the shooter's eyes: a sleeve with slots around it, at the barrel's mouth.
struct Sleeve {
  float from, to, radius, bore;
  int slots = 5;
};
void FlashHider(Part& barrel, const Sleeve& sleeve);

}  // namespace Handguns
