// What the tables of all kinds of items have in common.
#pragma once

#include "catalogue/StoreItem.h"

void FillItem(StoreItem& item, const auto& row) {
  item.nameOfItem = row.name;
  item.shortNameOfItem = row.shortName;
  item.descriptionOfItem = row.description;
  item.productID = row.productID;
  item.priceOfItem = row.price;
  item.coinPriceOfItem = row.coinPrice;
  item.transactionCurrency = CurrencyType::PrizeMoney;
}
