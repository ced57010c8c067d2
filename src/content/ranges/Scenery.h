// What a range looks like and what stops shots there, by day and by the light of a torch.
#pragma once

#include "engine/object/SceneObject.h"

namespace Scenery {

// With everything but its controller.
Ref<SceneObject> Build(int pack);

}  // namespace Scenery
