// Fans that keep the air of a room moving, in metres.
#pragma once

#include "content/places/Joinery.h"

namespace Fans {

// Stands on its place, blows towards -z and looks from side to side.
void AddOnDesk(const Ref<SceneObject>& room, Vector3 foot, const Joinery::LightAt& light);
// Hangs from its place, and turns slowly.
void AddAtCeiling(const Ref<SceneObject>& room, Vector3 top, const Joinery::LightAt& light);

}  // namespace Fans
