// The dealer's room: a round counter with a tower of shelves in its middle, and walls with lamps around it.
#pragma once

#include "engine/object/SceneObject.h"

namespace ShopRoom {

// Its middle is that of the counter, whose top is at height 0.
Ref<SceneObject> Build(const Ref<SceneObject>& parent);

}  // namespace ShopRoom
