/*
 * Both methods do nothing but pass their names to NotBuilt.
 */
#include "targets/ChildCollider.h"

#include "engine/Log.h"

void ChildCollider::Wake() { NotBuilt("ChildCollider::Wake"); }

void ChildCollider::Hit(Vector3) { NotBuilt("ChildCollider::Hit"); }
