// Scene objects in the order of their names. Those of equal name keep their order.
#pragma once

#include <vector>

#include "engine/object/SceneObject.h"

class TransformExtensions {
 public:
  using Objects = std::vector<Ref<SceneObject>>;

  static Objects GetOrderChildren(const SceneObject& transform);
  static Objects GetOrderDescendants(Ref<SceneObject> transform);  // with itself, without inactive ones
  static Objects SortGameObjectsByName(Objects transforms);
};
