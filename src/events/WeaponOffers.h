// Offers after an event: a weapon at a discount, or a visit to the workshop.
#pragma once

#include "state/MenuDriver.h"

class WeaponOffers : public virtual MenuDriver {
 public:
  // The weapons-sales character presents the weapon on sale, if there is one.
  void LaunchWeaponOffer();
  void DeclineWeaponOffer();
  void LaunchUpgradeOffer();

  void ValidateOffer();  // asks what the event has brought, and presents it
  void RecallAward();    // for a ladder, when the player hadn't collected it before the game was closed
  void PresentOffer();   // in the menus, once nothing else is up

  HAS_OPERATIONS(WeaponOffers)

 private:
  static bool IsWelcome();
  Routine PresentWhenFree();

  Running presenting_;
};
