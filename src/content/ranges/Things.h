// What stands on a ground: how it looks, and what stops shots.
#pragma once

#include "content/places/Joinery.h"
#include "content/ranges/Ground.h"
#include "engine/object/SceneObject.h"

namespace Things {

void Draw(Joinery& setting, const Ground& ground);
// One object for each kind of surface.
void AddColliders(const Ref<SceneObject>& place, const Ground& ground);

}  // namespace Things
