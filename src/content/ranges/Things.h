// What stands on a ground: how it looks, and what stops shots.
#pragma once

#include "content/places/Joinery.h"
#include "content/ranges/Ground.h"
#include "engine/object/SceneObject.h"

namespace Things {

void Draw(Joinery& setting, const Ground& ground);
// Apart from the rest, since they change at night.
void AddLitRooms(const Ref<SceneObject>& place, const Ground& ground);
// And these, since they wave.
void AddFlags(const Ref<SceneObject>& place, const Ground& ground);
// One object for each kind of surface.
void AddColliders(const Ref<SceneObject>& place, const Ground& ground);

}  // namespace Things
