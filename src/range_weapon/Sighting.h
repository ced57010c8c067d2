// Raises the weapon to the eye and lowers it, and steps through a scope's magnifications.
#pragma once

#include "range_weapon/RangeGunState.h"

class Sighting : public virtual RangeGunState {
 public:
  float defaultFOV = 60;  // degrees, of the eye

  void Sight() { Start(Sight(false)); }
  Routine Sight(bool forced);  // whatever the weapon does just then
  void ResetFOV();
  void SwitchUnsighted();        // at once, for the player's hand
  std::string CycleZoomLevel();  // the magnification as the player reads it; empty without a scope
};
