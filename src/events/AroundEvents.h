// What lies around the events: the showcase, the workshop, and the lists that are opened over the map. The
// events ask for it here, and the menus answer.
#pragma once

#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"

class AroundEvents : public virtual MenuDriver {
 public:
  // The destination may lie behind it: the simulator, or the workshop.
  virtual void LaunchShowcase(GameMode showcaseDestination = GameMode::Menu) = 0;
  virtual void CloseShowcase() = 0;  // nothing where it isn't open

  virtual void SpawnLadderRibbon() = 0;
  virtual void ToggleWeaponRibbon(bool isWeaponChosen) = 0;
  virtual void OfferWeapons() = 0;   // the list, where the player still waits for it
  virtual void DestroyRibbon() = 0;  // whichever is open

  virtual bool HasUpgradesLeft() const = 0;  // the workshop, for the weapon in use
};
