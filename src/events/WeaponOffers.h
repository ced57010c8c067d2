// Offers after an event: a weapon at a discount, or a visit to the workshop.
#pragma once

#include "state/MenuDriver.h"

class WeaponOffers : public virtual MenuDriver {
 public:
  // The weapons-sales character presents the weapon on sale, if there is one.
  void LaunchWeaponOffer();
  void DeclineWeaponOffer();
  Routine LaunchUpgradeOffer();
  Routine ValidateOffer();  // asks what the event has brought, and presents it

  HAS_OPERATIONS(WeaponOffers)
};
