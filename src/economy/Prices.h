// What things cost: the prices that stand in the catalogue's rows, as screens show them. Whatever changes a
// price changes it there.
//
// Of items that are bought level by level, each level costs what it takes to get there from the one that is
// paid for, be it owned or on its way. So their prices always describe one weapon: reset them, then
// recalculate for it.
#pragma once

#include <optional>
#include <vector>

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Attachment;
struct StoreItem;

class Prices {
 public:
  struct Due {
    bool inCoins;  // or prize money
    int amount;
    float factor = 1;  // on the item's price
  };
  // For an item in its transactionCurrency; none for the currencies that nothing is paid with.
  static std::optional<Due> DueFor(const StoreItem& item);
  static int OnSale(int price);

  static void InitBaseItemPrices();  // keeps the listed prices, once

  static void ResetNativeMagazinePrices();
  static void ResetAmmoPrices();
  static void ResetTrainingPrices();

  static void RecalculateNativeMagazinePrices(Array<Row<Attachment>> arrayToSearch, int weaponPurchaseID);
  static void RecalculateAmmoPrices(int highestIndex);
  static void RecalculateTrainingPrices(int weaponID);

  static void ProcessSaleItems();  // lowers the prices of what is on sale, once for each row

 private:
  // The listed prices.
  static inline std::vector<int> nativeMagPriceCash, nativeMagPriceCoin, ammoBasePriceCash, ammoBasePriceCoin,
      standardTrainingPriceCash, masteryTrainingPriceCash;
};
