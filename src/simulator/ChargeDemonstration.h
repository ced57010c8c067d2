// Shows a player how the weapon is charged and reloaded.
#pragma once

#include "simulator/weapon/WeaponState.h"

class ChargeDemonstration : public virtual WeaponState {
 public:
  Routine TutorialCharge(bool fullCharge);
  void TutorialReload();

  HAS_OPERATIONS(ChargeDemonstration)
};
