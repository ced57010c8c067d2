/*
 * Sorts a copy of the child list by plain string comparison, so "Item10" comes before "Item2".
 */
#include "shell/TransformExtensions.h"

#include <algorithm>

std::vector<Ref<SceneObject>> TransformExtensions::GetOrderChildren(const SceneObject& transform) {
  auto children = transform.Children();
  const auto name = [](const Ref<SceneObject>& child) -> const std::string& { return child->Name(); };
  std::ranges::stable_sort(children, {}, name);
  return children;
}
