// From the trigger to the shot.
#pragma once

#include "range_weapon/RangeGunState.h"

class Firing : public virtual RangeGunState {
 public:
  void Fire();           // in every frame in which the player holds the trigger
  void HandleRelease();  // ... and doesn't
  bool TestIfCanFire() const;
  void ChangeFireMode();
};
