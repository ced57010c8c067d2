// What several short and wide weapons share.
#pragma once

#include "content/modelling/Model.h"

namespace Furnishings {

// Turns all that was added since the part had so many vertices around the bore.
void Roll(Part& part, size_t firstVertex, float degrees);
// A round hole in a tube around the bore: so far along it and up from the bore, then rolled aside.
void Hole(Part& part, Vector2 at, float radius, float degrees);
// A bent tube of wire through some places.
void Wire(Part& part, Finish finish, const std::vector<Vector3>& places, float radius, int sides = 10);

}  // namespace Furnishings
