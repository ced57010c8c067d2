// Fans that keep the air of a room moving, in metres.
#pragma once

#include "content/places/Setting.h"

namespace Fans {

// Stands on its place, blows towards -z and looks from side to side.
void AddOnDesk(const Ref<SceneObject>& room, Vector3 foot, const Setting::LightAt& light);
// Hangs from its place, and turns slowly.
void AddAtCeiling(const Ref<SceneObject>& room, Vector3 top, const Setting::LightAt& light);

}  // namespace Fans
