// The state of the weapon in the simulator.
#pragma once

#include "engine/object/Component.h"

class SimWeaponManager final : public Component {
 public:
  void UpdateWeaponStats();  // adds the shots, reloads and time of this visit
  void HideShells();
};
