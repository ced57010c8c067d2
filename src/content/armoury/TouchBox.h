// What a finger touches of a weapon.
#pragma once

#include <string_view>

#include "content/armoury/Measures.h"

namespace TouchBox {

inline constexpr float Narrowest = 0.24f;  // a fingertip

Ref<SceneObject> Add(const Ref<SceneObject>& triggers, std::string_view name, const Bounds& bounds);

}  // namespace TouchBox
