// What shots and claws leave behind, how targets shoot back, and the label over their heads.
#pragma once

#include "engine/object/SceneObject.h"

namespace Marks {

// A box of one colour.
void AddPlain(const Ref<SceneObject>& part, Vector3 middle, Vector3 size, Colour colour);

enum Surface { InBoard, InPaper };
Ref<SceneObject> AddHole(const Ref<SceneObject>& parent, Surface surface);  // that faces z

void Register();

}  // namespace Marks
