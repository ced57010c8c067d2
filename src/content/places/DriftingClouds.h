// The sky of a breezy summer day, all around a place and above it.
#pragma once

#include "engine/object/SceneObject.h"

namespace DriftingClouds {

void AddTo(const Ref<SceneObject>& place, float away);

}  // namespace DriftingClouds
