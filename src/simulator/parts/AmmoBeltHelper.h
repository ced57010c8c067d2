// The belt of a weapon that is fed by one: it shows as many cartridges as are left.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class AmmoBeltHelper final : public Component {
 public:
  std::vector<Ref<SceneObject>> beltAmmo;

  void InitCustom();
  void AdjustBeltAmmo(int shellsToShow, bool forceUpdate = false);

  HAS_OPERATIONS(AmmoBeltHelper)
};
