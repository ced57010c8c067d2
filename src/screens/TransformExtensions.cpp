/*
 * A single stable sort by name serves both getters, which only differ in which objects they gather
 * for it.
 */
#include "screens/TransformExtensions.h"

#include <algorithm>

TransformExtensions::Objects TransformExtensions::GetOrderChildren(const SceneObject& transform) {
  return SortGameObjectsByName(transform.Children());
}

TransformExtensions::Objects TransformExtensions::GetOrderDescendants(Ref<SceneObject> transform) {
  Objects family = transform->AllBelow();
  std::erase_if(family, [](const Ref<SceneObject>& object) { return !object->IsActive(); });
  // The object joins after the filter, so it's in the result even when inactive. The sort then
  // puts it where its name belongs, not necessarily first.
  family.insert(family.begin(), transform);
  return SortGameObjectsByName(std::move(family));
}

TransformExtensions::Objects TransformExtensions::SortGameObjectsByName(Objects transforms) {
  const auto name = [](const Ref<SceneObject>& object) -> const std::string& { return object->Name(); };
  std::ranges::stable_sort(transforms, {}, name);
  return transforms;
}
