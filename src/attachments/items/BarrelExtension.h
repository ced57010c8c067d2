// One of the barrels that a weapon's model brings along.
#pragma once

#include "engine/object/SceneObject.h"

struct BarrelExtension {
  Ref<SceneObject> root, endMarker, mesh;
  Vector3 barrelOffset{0, 0, 0};

  explicit BarrelExtension(Ref<SceneObject> rootNode, float suppressorOffset = 0);
};
