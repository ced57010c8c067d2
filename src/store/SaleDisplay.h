// Shows and sounds what was bought and what has arrived.
#pragma once

#include "economy/ShopNews.h"

class SaleDisplay : public virtual ShopNews {
 public:
  Routine ShowSale(Row<StoreItem> item, Delivery delivery) override;
  Routine ShowThatItIsOwned() override;
  void ShowDelivered(Row<StoreItem> item, bool inPopup) override;
  Routine ShowArrival(Row<StoreItem> item, Row<Weapon> weapon) override;
};
