/*
 * Looks for a breakable parent on waking, unless one was set; without any, Hit returns true.
 */
#include "range/targets/ChildCollider.h"

#include "engine/object/SceneObject.h"

void ChildCollider::Wake() {
  const auto parent = object->Parent();
  if (!destructibleParent && parent) destructibleParent = parent->Get<DestructableHandler>();
}

bool ChildCollider::Hit(Vector3 hitPoint) { return !destructibleParent || destructibleParent->Hit(hitPoint); }
