// A shooting range in the open by day, seen from its stand: targets at 10, 25, 50 and 100 metres.
#pragma once

#include "engine/object/SceneObject.h"

namespace Field {

// With its light, surroundings and main camera, which looks along z. One unit is a metre.
Ref<SceneObject> Build(Ref<SceneObject> parent = nullptr);

}  // namespace Field
