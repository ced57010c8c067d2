// An indoor range with three lanes under lamps, seen from its booth.
#pragma once

#include "engine/object/SceneObject.h"

namespace Alley {

// With its light, surroundings and main camera, which looks along z. One unit is a metre.
Ref<SceneObject> Build(Ref<SceneObject> parent = nullptr);

}  // namespace Alley
