/*
 * Rewrites prices in the catalogue's rows and works out what a purchase costs. InitBaseItemPrices
 * copies the listed prices, so it has to run before anything changes them. A reset puts such a
 * copy back, and the matching recalculation then adds up the missing levels for one weapon;
 * repeated without a reset, it would add them again. A sale is halved either in the amount that
 * DueFor returns or, by ProcessSaleItems, in the row itself.
 */
#include "economy/Prices.h"

#include <algorithm>

#include "catalogue/AttachmentTables.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "economy/TimegateController.h"
#include "engine/Log.h"
#include "state/DebugMode.h"

namespace {

template <typename Rows>
void Keep(const Rows& rows, std::vector<int>& prices, int StoreItem::* price) {
  // Without this, a second call would append its prices behind the old ones, and Restore would
  // still read the old.
  prices.clear();
  for (const auto& row : rows) prices.push_back((*row).*price);
}

template <typename Rows>
void Restore(const Rows& rows, const std::vector<int>& prices, int StoreItem::* price) {
  // Prices are matched by position, so the rows must stand in the order in which Keep read them.
  // The shorter of the two ends the loop.
  for (int i = 0; i < rows.Length() && i < std::ssize(prices); ++i)
    (*rows[i]).*price = prices[static_cast<size_t>(i)];
}

// From the first level that isn't paid for on, each level costs all that are missing up to it.
template <typename Rows>
void SumUp(const Rows& rows, int firstToPay, int StoreItem::* price) {
  // Going upwards lets each level add a sum that is already complete. Prices of 100, 200 and 300
  // with firstToPay 1 become 100, 200 and 500. A negative firstToPay counts as 0.
  for (int i = std::max(firstToPay, 0) + 1; i < rows.Length(); ++i)
    (*rows[i]).*price += (*rows[i - 1]).*price;
}

// Nobody is paid for buying.
Prices::Due DueOf(bool inCoins, int price, float factor = 1) { return {inCoins, std::max(price, 0), factor}; }

}  // namespace

// Integer division rounds a positive price down, so 5 becomes 2.
int Prices::OnSale(int price) { return price / 2; }

std::optional<Prices::Due> Prices::DueFor(const StoreItem& item) {
  switch (item.transactionCurrency) {
    case CurrencyType::Coins:
      return DueOf(true, item.coinPriceOfItem);
    case CurrencyType::SALE_Coins:
      // The amount is already halved. The factor reports that and must not be applied to it again.
      return DueOf(true, OnSale(item.coinPriceOfItem), 0.5f);
    case CurrencyType::PrizeMoney:
      return DueOf(false, item.priceOfItem);
    case CurrencyType::SALE_PrizeMoney:
      return DueOf(false, OnSale(item.priceOfItem), 0.5f);
    default:
      return std::nullopt;
  }
}

void Prices::InitBaseItemPrices() {
  Keep(AttachmentTables::NATIVEMAGAZINES, nativeMagPriceCash, &StoreItem::priceOfItem);
  Keep(AttachmentTables::NATIVEMAGAZINES, nativeMagPriceCoin, &StoreItem::coinPriceOfItem);
  Keep(UpgradeTables::upgradeGroup_Accuracy, standardTrainingPriceCash, &StoreItem::priceOfItem);
  Keep(UpgradeTables::upgradeGroup_Mastery, masteryTrainingPriceCash, &StoreItem::priceOfItem);
  Keep(UpgradeTables::upgradeGroup_Ammunition, ammoBasePriceCash, &StoreItem::priceOfItem);
  Keep(UpgradeTables::upgradeGroup_Ammunition, ammoBasePriceCoin, &StoreItem::coinPriceOfItem);
}

void Prices::ResetNativeMagazinePrices() {
  Restore(AttachmentTables::NATIVEMAGAZINES, nativeMagPriceCash, &StoreItem::priceOfItem);
  Restore(AttachmentTables::NATIVEMAGAZINES, nativeMagPriceCoin, &StoreItem::coinPriceOfItem);
}

void Prices::ResetAmmoPrices() {
  Restore(UpgradeTables::upgradeGroup_Ammunition, ammoBasePriceCash, &StoreItem::priceOfItem);
  Restore(UpgradeTables::upgradeGroup_Ammunition, ammoBasePriceCoin, &StoreItem::coinPriceOfItem);
}

void Prices::ResetTrainingPrices() {
  // These three lines share the copy taken from the accuracy group, so their listed prices have to
  // agree. Mastery has a copy of its own.
  for (const auto& line : {UpgradeTables::upgradeBundle_ReloadSpeed, UpgradeTables::upgradeBundle_SightSpeed,
                           UpgradeTables::upgradeBundle_Accuracy}) {
    Restore(line->upgrades, standardTrainingPriceCash, &StoreItem::priceOfItem);
  }
  Restore(UpgradeTables::upgradeBundle_Mastery->upgrades, masteryTrainingPriceCash, &StoreItem::priceOfItem);
}

void Prices::RecalculateNativeMagazinePrices(Array<Row<Attachment>> arrayToSearch, int weaponPurchaseID) {
  // A level on its way counts as paid, so a higher one doesn't charge for it again.
  const auto isPaid = [&](const Row<Attachment>& level) {
    return level->itemPurchaseStatus[weaponPurchaseID] > 0 ||
           TimegateController::present->IsOnItsWay(level->productID, weaponPurchaseID);
  };
  // If every level is paid for, this is the length of the array, and SumUp changes nothing.
  const auto firstToPay = std::ranges::find_if_not(arrayToSearch, isPaid) - arrayToSearch.begin();
  SumUp(arrayToSearch, static_cast<int>(firstToPay), &StoreItem::priceOfItem);
  SumUp(arrayToSearch, static_cast<int>(firstToPay), &StoreItem::coinPriceOfItem);
}

void Prices::RecalculateAmmoPrices(int highestIndex) {
  SumUp(UpgradeTables::upgradeGroup_Ammunition, highestIndex, &StoreItem::priceOfItem);
  SumUp(UpgradeTables::upgradeGroup_Ammunition, highestIndex, &StoreItem::coinPriceOfItem);
}

void Prices::RecalculateTrainingPrices(int weaponID) {
  DebugLog("Recalculating training prices");
  for (const auto& line : {UpgradeTables::upgradeBundle_ReloadSpeed, UpgradeTables::upgradeBundle_SightSpeed,
                           UpgradeTables::upgradeBundle_Accuracy, UpgradeTables::upgradeBundle_Mastery}) {
    // The stored level serves as the index of the first row to pay. With 2 stored, row 2 keeps its
    // own price and row 3 adds that of row 2.
    SumUp(line->upgrades, UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[weaponID][line->indexReference],
          &StoreItem::priceOfItem);
  }
}

void Prices::ProcessSaleItems() {
  for (const Row<StoreItem>& item : StoreTables::SALEITEMS) {
    // The flag keeps a second run from halving again: 1000 becomes 500 and stays there.
    if (item->onSale) continue;
    item->onSale = true;
    item->coinPriceOfItem = OnSale(item->coinPriceOfItem);
    item->priceOfItem = OnSale(item->priceOfItem);
  }
}
