/*
 * Turns the edges of nested openings into planes in the world and tests places against them.
 */
#include "engine/render/Opening.h"

#include <algorithm>

#include "engine/object/SceneObject.h"

std::vector<Vector4> Opening::Sides() const {
  const Ref<SceneObject> parent = object->Parent();
  const Ref<Opening> above = parent ? parent->GetAbove<Opening>() : nullptr;
  std::vector<Vector4> sides = above ? above->Sides() : std::vector<Vector4>();
  const Vector3 start = object->ToWorld(from), end = object->ToWorld(to), inwards = Normalised(end - start);
  // The dot product with (place, 1) is then the distance inwards from the edge: with start at y =
  // 2 and inwards along y, y = 5 gives 3.
  sides.emplace_back(inwards, -glm::dot(inwards, start));
  sides.emplace_back(-inwards, glm::dot(inwards, end));
  return sides;
}

bool Opening::Shows(const SceneObject& object, Vector3 place) {
  const Ref<Opening> opening = object.GetAbove<Opening>();
  return !opening || std::ranges::all_of(opening->Sides(), [&](const Vector4& side) {
    return glm::dot(side, Vector4(place, 1)) >= 0;
  });
}
