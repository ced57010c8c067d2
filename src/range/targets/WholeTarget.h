// Which target something that was hit is a part of: heads, limbs and plates belong to the figure, and a
// thing's parts to the thing.
#pragma once

#include "range/targets/DestructableHandler.h"

inline Ref<SceneObject> WholeTarget(const Collider& part) {
  if (const auto figure = part.object->GetAbove<TargetHandler>()) return figure->object;
  const auto thing = part.object->GetAbove<DestructableHandler>();
  return thing ? thing->object : part.object;
}
