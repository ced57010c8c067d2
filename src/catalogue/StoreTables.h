// What is sold for coins alone, the licences, the sale, and what a mystery drop may hold.
#pragma once

#include "catalogue/Licence.h"

class StoreTables {
 public:
  static inline Row<StoreItem> RefillAmmuntionProduct;  // fills the ammunition box
  static inline Row<StoreItem> FixDailyRewardsProduct;  // mends a broken run of daily rewards

  // Pistol, SMG, shotgun, assault, rifle.
  static inline Array<Row<Licence>> ALLIEDLICENCES;
  static inline Array<Array<Row<Licence>>> LICENCES;  // by pack, from the allied one (pack 2) on

  static inline Array<Row<StoreItem>> SALEITEMS;  // at half the price; always empty

  static inline float mysteryCashWeight = 0.5f;  // a draw below it gives prize money, any other coins
  // A repeated value is the likelier one.
  static const Array<int> mysteryCashPrizes, mysteryCoinPrizes;

  static void BuildStoreItems();
};
