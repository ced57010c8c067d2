// The outline of a model as it is seen from its right side, a little larger and without its finest details:
// what a knife would cut out of foam.
#pragma once

#include "content/modelling/Model.h"

namespace Silhouette {

// In millimetres, the muzzle towards +x, after the model was enlarged.
Outline Of(const Model::Built& built, float enlarged);

}  // namespace Silhouette
