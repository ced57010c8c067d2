// Prices of items that are bought level by level. A level costs what it takes to get there from the level
// that is paid for, be it owned or on its way, so the rows' prices always describe one weapon: reset them,
// then recalculate for it.
#pragma once

#include <vector>

#include "engine/object/Array.h"
#include "engine/object/Row.h"

struct Attachment;

class Prices {
 public:
  static void InitBaseItemPrices();  // keeps the listed prices, once

  static void ResetNativeMagazinePrices();
  static void ResetAmmoPrices();
  static void ResetTrainingPrices();

  static void RecalculateNativeMagazinePrices(Array<Row<Attachment>> arrayToSearch, int weaponPurchaseID);
  static void RecalculateAmmoPrices(int highestIndex);
  static void RecalculateTrainingPrices(int weaponID);

  static constexpr float SaleFactor = 0.5f;
  static int OnSale(int price);
  static void ProcessSaleItems();  // lowers the prices of what is on sale, once for each row

 private:
  // The listed prices.
  static inline std::vector<int> nativeMagPriceCash, nativeMagPriceCoin, ammoBasePriceCash, ammoBasePriceCoin,
      standardTrainingPriceCash, masteryTrainingPriceCash;
};
