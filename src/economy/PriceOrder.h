// Puts items in the order of their price. Equal prices keep their order.
#pragma once

#include <algorithm>
#include <vector>

#include "catalogue/StoreItem.h"
#include "engine/object/Array.h"
#include "engine/object/Row.h"

template <typename Item>
Array<Row<Item>> SortedByPrice(const Array<Row<Item>>& items, CurrencyType currency) {
  std::vector<Row<Item>> sorted(items.begin(), items.end());
  std::ranges::stable_sort(sorted, {}, [&](const Row<Item>& item) {
    return currency == CurrencyType::Coins ? item->coinPriceOfItem : item->priceOfItem;
  });
  return Array(std::move(sorted));
}
