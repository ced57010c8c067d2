// What raises, drops and rolls people and plates. Nobody can hit it.
#pragma once

#include "engine/object/SceneObject.h"

namespace Lifter {

// A foot with bearings, and a trolley on rails in case that the target moves.
void AddTo(const Ref<SceneObject>& target);
// The struts at the back of a figure, which turn in these bearings.
void AddStruts(const Ref<SceneObject>& figure);

}  // namespace Lifter
