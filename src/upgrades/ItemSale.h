// What the workshop and the modification screen ask when the player wants to buy. The store answers.
#pragma once

#include "engine/ui/Control.h"
#include "state/MenuDriver.h"

class ItemSale : public virtual MenuDriver {
 public:
  // The one way to buy: the control carries the item, and the item says how it is paid. Without the money
  // nothing happens, and the offer stays.
  virtual void ItemPurchaseRequested(Ref<Control> button) = 0;
};
