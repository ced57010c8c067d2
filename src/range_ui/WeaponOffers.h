// Offers of weapons at a discount.
#pragma once

#include "shell/MenuDriver.h"

class WeaponOffers : public virtual MenuDriver {
 public:
  // The weapons-sales character presents the weapon on sale, if there is one.
  void LaunchWeaponOffer();
  void DeclineWeaponOffer();
  void DeclineUpgradeOffer();
  Routine ValidateOffer();

  HAS_OPERATIONS(WeaponOffers)
};
