// What pistols and other short weapons have in common. Millimetres, as all tables here.
#pragma once

#include "content/modelling/Model.h"

namespace Handguns {

// Grooves cut crosswise into both grip plates; the field may have notches.
void Checkering(Part& part, const Outline& field, float surface, float apart, float steep = 60);
// Narrow rails on both sides.
void SideRails(Part& part, Finish finish, float from, float to, float height, float surface);
// A sight's blade with a notch to look through.
struct Notch {
  float bottom, top, halfWidth, halfNotch = 1.6f, deep = 3;
};
void RearSight(Part& part, Finish finish, float from, float to, const Notch& notch);

// A sight that folds down onto a rail, modelled upright: its foot belongs to another part.
enum class Aim { Front, Rear };
void FoldingSight(Model& model, Part& foot, Aim aim, float x, float rail, float height);
// Keeps the flash from the shooter's eyes: a sleeve with slots around it, at the barrel's mouth.
struct Sleeve {
  float from, to, radius, bore;
  int slots = 5;
};
void FlashHider(Part& barrel, const Sleeve& sleeve);

}  // namespace Handguns
