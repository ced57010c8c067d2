// The weapon in the player's hands on a range.
#pragma once

#include "engine/object/Component.h"

class RangeGunHandler final : public Component {
 public:
  Ref<SceneObject> sightedPivot, reticleParent;  // they stand outside the weapon

  void Init();
  void SwitchUnsighted();  // at once, for the player's hand
};
