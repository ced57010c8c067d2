// Counts the rounds and fills the magazine. A second tap at the right moment makes it faster.
#pragma once

#include "range_weapon/RangeGunState.h"

class Reloading : public virtual RangeGunState {
 public:
  void ReloadButtonTap();
  void ReloadPerfect();  // the next attempt succeeds, whenever it comes
  Routine Reload();

  void SetAmmo(int newAmmo);
  void SubtractAmmo(int amountToSubtract) { SetAmmo(ammo - amountToSubtract); }
  void ResetAmmoBelt();
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> helper);
  void AlterMagazineCapacity(int newCapacity);  // and fills it
};
