// Where marksmen shoot, beyond the yard and the village.
#pragma once

#include "engine/object/SceneObject.h"

namespace Valley {

void AddTo(const Ref<SceneObject>& place);
// The last board that tells how far away it is, which the range shows by itself.
void AddSign(const Ref<SceneObject>& sign);

}  // namespace Valley
