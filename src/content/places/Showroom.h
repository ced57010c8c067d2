// The rooms in which the player's weapon hangs in the air, its muzzle towards -z. One unit is a decimetre,
// and walls keep the camera in.
#pragma once

#include "engine/object/SceneObject.h"

namespace Showroom {

Ref<SceneObject> Gunsmith();  // behind the menus
Ref<SceneObject> Studio();    // plain
Ref<SceneObject> Range();     // the lanes of the indoor range

}  // namespace Showroom
