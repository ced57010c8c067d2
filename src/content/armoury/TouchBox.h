// What a finger touches of a weapon.
#pragma once

#include <string_view>

#include "content/armoury/Measures.h"

namespace TouchBox {

// At least as wide as a fingertip.
Ref<SceneObject> Add(const Ref<SceneObject>& triggers, std::string_view name, const Bounds& bounds);

}  // namespace TouchBox
