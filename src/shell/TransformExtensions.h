// Scene objects in the order of their names.
#pragma once

#include <vector>

#include "engine/object/SceneObject.h"

class TransformExtensions {
 public:
  // The direct children. Those of equal name keep their order.
  static std::vector<Ref<SceneObject>> GetOrderChildren(const SceneObject& transform);
};
