// What short and wide weapons share: rails, triggers, loops for slings, and the cartridges that show in
// magazines and belts.
#pragma once

#include "content/modelling/Model.h"

namespace Furnishings {

// A rail for sights across the top of a foot. Rolled by so many degrees around the bore, it points aside.
void Rail(Part& part, Finish finish, float from, float to, float foot, float roll = 0);
// Turns all that was added since the part had so many vertices around the bore.
void Roll(Part& part, size_t firstVertex, float degrees);
// Slots around a muzzle.
void Slots(Part& part, float from, float to, float radius, int count, float degrees = 0);
// A round hole in a tube around the bore: so far along it and up from the bore, then rolled aside.
void Hole(Part& part, Vector2 at, float radius, float degrees);
// Adds the part, a bent blade that hangs from its hinge.
void Trigger(Model& model, Finish finish, Vector2 hinge, float length, float halfWidth = 3.8f);
// Adds both parts: sights that fold down onto a rail.
void FoldingSights(Model& model, Finish finish, float rear, float front, float railTop);
// Wire, hanging below a place.
void Loop(Part& part, Vector3 at, float wide, float drop);
// A bent tube of wire through some places.
void Wire(Part& part, Finish finish, const std::vector<Vector3>& places, float radius, int sides = 10);

struct Round {
  float rim, body, shoulder, neck, neckStart, caseLength, length;
};
inline constexpr Round Pistol9x19{4.95f, 4.9f, 16, 4.8f, 18, 19.1f, 29.7f},
    Pistol9x18{4.95f, 4.95f, 15, 4.9f, 17, 18.1f, 25}, Auto45{6.05f, 6, 19, 6, 21, 22.8f, 32.4f},
    Rifle556x45{4.8f, 4.75f, 36, 3.2f, 39, 44.7f, 57.4f};
// Lies along the weapon, its base at a place.
void Cartridge(Part& part, const Round& round, Vector3 base);

}  // namespace Furnishings
