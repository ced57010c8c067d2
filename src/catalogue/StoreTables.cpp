/*
 * Builds the goods sold for coins from constant rows and holds the prize lists of the mystery
 * drop. BuildStoreItems passes each CoinRow through FillItem into a new object and publishes the
 * result in the static members of StoreTables. Those members stay unfilled until it runs, while
 * the prize lists are set during static initialisation.
 */
#include "catalogue/StoreTables.h"

#include "catalogue/FillItem.h"

namespace {

struct CoinRow {
  const char *name, *shortName;
  int productID, coinPrice;
  const char* description;
  // No row sets this, so FillItem sees a price of 0 beside the coinPrice.
  int price = 0;
};

const CoinRow refill = {"Refill Ammunition", "RefillAmmo", 1437, 2, "Full Ammunition Refill"};
const CoinRow dailyReward = {"Fix Daily Reward", "FixDailyReward", 1521, 1, "Restore Daily Reward Progress"};

const CoinRow alliedLicences[] = {
    {"Pistol Licence", "AlliedPistolLicence", 1550, 8,
     "If you wish to use your existing pistols immediately, there is a license available."},
    {"SMG Licence", "AlliedSMGLicence", 1554, 8,
     "If you wish to use your existing SMGs immediately, there is a license available."},
    {"Shotgun Licence", "AlliedShotgunLicence", 1552, 8,
     "If you wish to use your existing shotguns immediately, there is a license available."},
    {"Assault Licence", "AlliedAssaultLicence", 1551, 8,
     "If you wish to use your existing assault rifles immediately, there is a license available."},
    {"Rifle Licence", "AlliedRifleLicence", 1553, 8,
     "If you wish to use your existing rifles immediately, there is a license available."},
};

Row<StoreItem> Consumable(const CoinRow& row) {
  const auto item = Row<StoreItem>::Make(TypeOfItem::Consumable);
  FillItem(*item, row);
  item->transactionCurrency = CurrencyType::Coins;
  item->itemPurchaseStatus = Array<int>::Empty();
  item->includedProducts = Array<int>::Empty();
  return item;
}

}  // namespace

// Five of the 14 entries are 2500, so an even draw gives that prize 5 times in 14.
const Array<int> StoreTables::mysteryCashPrizes = {2500, 2500, 2500, 2500, 2500, 3000, 3000,
                                                   3000, 3500, 3500, 4000, 4000, 6000, 9000};
const Array<int> StoreTables::mysteryCoinPrizes = {1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 2, 3, 3, 3, 4, 4, 5, 5, 10};

void StoreTables::BuildStoreItems() {
  RefillAmmuntionProduct = Consumable(refill);
  FixDailyRewardsProduct = Consumable(dailyReward);
  ALLIEDLICENCES = Array<Row<Licence>>::Empty();
  // ALLIEDLICENCES keeps the order of the rows.
  for (const CoinRow& row : alliedLicences) {
    const auto licence = Row<Licence>::Make();
    FillItem(*licence, row);
    licence->transactionCurrency = CurrencyType::Coins;
    ALLIEDLICENCES.Append(licence);
  }
  // Set after the loop, so that the pack holds all five licences.
  LICENCES = {ALLIEDLICENCES};
  SALEITEMS = Array<Row<StoreItem>>::Empty();
}
