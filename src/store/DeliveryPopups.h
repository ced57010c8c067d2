// What the player sees of deliveries: the wait with its countdown, and the arrival.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "menu/MenuDriver.h"
#include "state/StoreItem.h"

class DeliveryPopups : public virtual MenuDriver {
 public:
  bool hasQued = false;  // an arrival is announced

  void BringInTimeGate(Row<StoreItem> item, bool showTimer);
  void BringInGateUnlock(Row<StoreItem> item, const std::string& weaponName);
};
