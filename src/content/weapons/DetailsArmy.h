// What the older army weapons share: sling loops and openings cut into tubes.
#pragma once

#include <string_view>

#include "content/weapons/Details.h"

namespace Details {

// A loop of wire that hangs across the weapon, as wide as a sling.
void SlingLoop(Part& part, Finish finish, Vector2 top, float halfWidth, float high, float lean = 0);
// Letters on the side of a tube around the bore.
void EngraveTube(Part& part, std::string_view text, Vector2 at, float height, float radius, On on);
// A round knob with a knurled rim that turns across the weapon.
void Knob(Part& part, Finish finish, Vector2 at, float radius, float from, float to);
// A tube's wall between two angles, for bars; degrees count from its top to the right.
Outline TubeWall(float inner, float outer, Vector2 degrees, float height = 0, float aside = 0);
// A dark opening in a tube along the weapon; degrees as above.
void TubeSlot(Part& part, float from, float to, float radius, Vector2 degrees, float height = 0);

}  // namespace Details
