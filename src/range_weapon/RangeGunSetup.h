// Makes the player's weapon ready for a range, as it was configured.
#pragma once

#include "range_weapon/RangeGunState.h"

class RangeGunSetup : public virtual RangeGunState {
 public:
  void Init();
  void InitCams();
};
