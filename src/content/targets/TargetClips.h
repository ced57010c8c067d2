// How targets move on their strut.
#pragma once

#include "engine/object/SceneObject.h"

namespace TargetClips {

// Gives it the clips that the game plays.
void AddTo(const Ref<SceneObject>& target);

// People give way as they are hit: their heads and arms come a little later than the rest.
void AddToPerson(const Ref<SceneObject>& target);

}  // namespace TargetClips
