// The shooting alley: seven lanes in a hall, of which the player has the middle one.
#pragma once

#include "engine/object/SceneObject.h"

namespace AlleyRange {

// With everything but its controller. The player stands at z = 0.5 and looks along -z.
Ref<SceneObject> Build();

inline constexpr float LaneApart = 2.08f;  // metres from each to the next

}  // namespace AlleyRange
