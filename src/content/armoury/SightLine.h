// Where the eye is when it looks along a model's own sights.
#pragma once

#include "content/modelling/Model.h"

namespace SightLine {

// Over the middle of the bore. The tip of the front sight stands there, free to be seen from the back.
float Height(const Model::Built& built);

}  // namespace SightLine
