// Anything that the player can own or buy. typeOfItem tells the kind; Row::As gives the kind's own fields.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "state/ItemEnums.h"

struct StoreItem {
  std::string nameOfItem;
  TypeOfItem typeOfItem = TypeOfItem::Weapon;
  int priceOfItem = 0;      // in prize money; 0 or less: not sold for it
  int coinPriceOfItem = 0;  // in coins; 0 or less: not sold for them
  std::string descriptionOfItem;
  std::string shortNameOfItem;  // names resources and files, and finds the row
  int listIndex = 0;
  Array<int> itemPurchaseStatus;  // by weapon id: 1 owned, 0 not, -9 does not fit; none if owned once for all
  int productID = 0;              // the key of catalogue, ownership, purchase records and deliveries
  CurrencyType transactionCurrency = CurrencyType::Coins;
  bool globalPurchase = false;
  Array<int> includedProducts;  // product ids that come with the item; none or empty for nothing
  bool onSale = false;

  StoreItem() = default;
  explicit StoreItem(TypeOfItem type) : typeOfItem(type) {}
  StoreItem(const StoreItem&) = default;  // the arrays stay shared
  StoreItem& operator=(const StoreItem&) = default;
  virtual ~StoreItem() = default;

  bool IsPaidWithCoins() const {
    return transactionCurrency == CurrencyType::Coins || transactionCurrency == CurrencyType::SALE_Coins;
  }
};
