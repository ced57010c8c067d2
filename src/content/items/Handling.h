// How mounted things are worked by touch: boxes for the finger, and the behaviours that listen there.
#pragma once

#include "content/items/Item.h"

namespace Handling {

void Add(const Ref<SceneObject>& carrier, Handled handled, const Model::Built& built);

}  // namespace Handling
