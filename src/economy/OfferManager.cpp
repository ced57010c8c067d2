#include "economy/OfferManager.h"

#include <algorithm>

#include "economy/TimegateController.h"
#include "state/GlobalControl.h"

namespace {

bool IsRestricted(Row<Weapon> weapon) {
  return !GlobalControl::UNLOCKEXCLUSIVE && GlobalControl::RESTRICTEDWEAPONS &&
         std::ranges::find(GlobalControl::RESTRICTEDWEAPONS, weapon) !=
             GlobalControl::RESTRICTEDWEAPONS.end();
}

}  // namespace

Array<int> OfferManager::GetIDArray(OfferItem items) {
  const auto& deliveries = GlobalControl::SELFREFERENCE->timeGateController;
  const auto ids = Array<int>::Empty();
  for (const Row<Weapon>& weapon : GlobalControl::AVAILABLEWEAPONS) {
    if (weapon->itemPurchased || weapon->onSale || IsRestricted(weapon)) continue;
    if (items != OfferItem::All && weapon->isAlternate != (items == OfferItem::Unique)) continue;
    if (!deliveries->CheckUnlockAvailability(weapon, 0)) ids.Append(weapon->weaponID);
  }
  return ids;
}
