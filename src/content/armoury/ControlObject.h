// What a weapon is handled by in the simulator: its touch colliders, the settings of its mechanism, and the
// camera that looks at it.
#pragma once

#include "content/modelling/Model.h"
#include "engine/object/Row.h"

struct Weapon;

namespace ControlObject {

Ref<SceneObject> Build(const Weapon& weapon, const Model::Built& built);

}
