// A cartridge that can be seen, and whose bullet is gone once it was fired.
#pragma once

#include "engine/object/SceneObject.h"
#include "state/WeaponEnums.h"

struct Shell {
  Ref<SceneObject> cartridge, bullet;

  explicit Shell(Ref<SceneObject> newShell);
  void SetState(ChamberState newState);
};
