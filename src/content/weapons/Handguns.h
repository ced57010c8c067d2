// What pistols and other short weapons have in common. Millimetres, as all tables here.
#pragma once

#include "content/modelling/Model.h"

namespace Handguns {

// Grooves cut crosswise into both grip plates; the field may have notches.
void Checkering(Part& part, const Outline& field, float surface, float apart, float steep = 60);
// For sights and lamps, on top of a weapon or hanging below it.
enum class Hangs { Above, Below };
void Rail(Part& part, Finish finish, float from, float to, float root, Hangs hangs = Hangs::Above);
// Narrower ones on both sides.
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

// The one that lies on top in a magazine: where the middle of its base is, and how much its tip is raised.
struct Round {
  float radius, neck, shoulder, mouth, length;  // along the cartridge from its base
};
inline constexpr Round Round9x19{4.95f, 4.8f, 10, 19, 29.5f}, Round45{6.05f, 6, 12, 22.8f, 32},
    Round50{6.9f, 6.85f, 20, 32.6f, 40.6f}, Round46x30{4, 2.6f, 22, 30.5f, 38.5f},
    Round556{4.8f, 3.2f, 36, 44.7f, 57.4f};
void TopRound(Part& magazine, const Round& round, Vector2 base, float rise = 0.09f);

}  // namespace Handguns
