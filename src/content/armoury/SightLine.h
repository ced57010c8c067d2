// Where the eye is when it looks along a model's own sights.
#pragma once

#include "content/modelling/Model.h"

namespace SightLine {

// Across the weapon and over its bore. The tip of the front sight stands there, free to be seen from the
// back.
Vector2 Place(const Model::Built& built);

}  // namespace SightLine
