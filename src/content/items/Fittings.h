// What mountable things have in common. Millimetres, on a rail whose upper side is at y = 0.
#pragma once

#include "content/items/Item.h"

namespace Fittings {

// Grips the rail from both sides, with a bolt on the left, and is so high.
void Clamp(Part& part, Finish finish, float from, float to, float high = 7);
// A lens across the weapon.
void Lens(Model& model, Finish glass, float at, float radius, float height, float aside = 0);
// A tube whose ends are open, with a wall.
void Pipe(Part& part, Finish finish, float from, float to, float radius, float wall, float height,
          float aside = 0);
// A knob with ridges on top or on the right side of something, so far along it.
void TopKnob(Part& part, Finish finish, float at, float radius, float from, float to);
void SideKnob(Part& part, Finish finish, Vector2 at, float radius, float from, float to);
// A lamp along the weapon; its light is a part of its own.
struct Torch {
  float from, to, radius, height, aside = 0;
};
void AddTorch(Model& model, Part& body, Finish finish, const Torch& torch);
// A red point of light in its housing's front.
void Laser(Part& part, float front, float height, float aside = 0);
// An upright handle below or above, for a hand of 90 mm; along the weapon it reaches from its middle so far.
void Handle(Part& part, Finish finish, float middle, float from, float to, float half = 15);

}  // namespace Fittings
