/*
 * Cuts the line from the eye through the hit at each plane, and keeps the stretch that lies behind
 * all of them.
 */
#include "range/weapon/TrueShape.h"

#include <algorithm>
#include <limits>

#include "engine/object/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"

std::optional<RayHit> TrueShape::Under(const RayHit& hit) {
  const auto shape = hit.collider->object->Get<TrueShape>();
  const auto eye = Camera::Main();
  if (!shape || !eye) return hit;
  const Vector3 from = eye->object->Position(), way = hit.point - from;
  float enters = 0, leaves = std::numeric_limits<float>::max();
  RayHit seen = hit;
  for (const Vector4& side : shape->sides) {
    const Vector3 normal(side);
    const float before = glm::dot(normal, from) + side.w, nearer = -glm::dot(normal, way);
    // In front of this plane and not coming nearer: the line can never get behind it.
    if (before > 0 && nearer <= 0) return std::nullopt;
    // An eye 4 before the plane, on a way that brings it 5 nearer, enters at 4 / 5 = 0.8. The
    // plane entered last is the one that is seen.
    if (nearer > 0 && before / nearer > enters) enters = before / nearer, seen.normal = normal;
    if (nearer < 0) leaves = std::min(leaves, before / nearer);
  }
  if (enters >= leaves) return std::nullopt;
  seen.point = from + way * enters;
  return seen;
}
