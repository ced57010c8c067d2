// Lets the weapon trail behind the player's view, and the surroundings pass over its metal.
#pragma once

#include "range_weapon/RangeGunState.h"

class WeaponLag : public virtual RangeGunState {
 public:
  bool canRotateGun = true;  // also at the eye

 protected:
  void Follow();  // in every frame
};
