// Barrels of three lengths, for weapons whose players can choose one.
#pragma once

#include <string_view>

#include "engine/object/SceneObject.h"

namespace Barrels {

// In place of the one on the model, where the weapon has them.
void Add(std::string_view weapon, const Ref<SceneObject>& whole);

}  // namespace Barrels
