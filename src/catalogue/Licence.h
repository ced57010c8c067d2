// Lets the player use the weapons of one class in a pack that asks for a licence. Owned once for all.
#pragma once

#include "catalogue/StoreItem.h"

struct Licence : StoreItem {
  bool itemPurchased = false;

  Licence() : StoreItem(TypeOfItem::Licence) { transactionCurrency = CurrencyType::Coins; }
};
