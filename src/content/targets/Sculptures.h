// The people of the ranges as they are drawn: meshes cast from clay, and one picture for each of them.
#pragma once

#include "content/clay/Bodies.h"
#include "engine/object/SceneObject.h"

namespace Sculptures {

// Where a part turns, in metres from the figure's foot.
Vector3 PivotOf(Bodies::Part part);

// Gives an object, which stands at its pivot, the look of a part.
void Show(Bodies::Kind kind, Bodies::Part part, const Ref<SceneObject>& object);
void ShowSteelPlate(const Ref<SceneObject>& object);
void ShowStump(const Ref<SceneObject>& object);
void ShowBareLeg(const Ref<SceneObject>& object);
void ShowChristmasHat(const Ref<SceneObject>& head);

}  // namespace Sculptures
