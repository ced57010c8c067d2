/*
 * Carries a purchase from the choice of currency to the message that the player sees. Begin sets
 * the currency on the row, and CheckFunds and DeductCurrency read it from there. RegisterPurchase
 * doesn't test the funds, so CheckFunds belongs before it. It counts a consumable, unlocks an
 * owned item again without charge, and sends the rest through Sell, which deducts, records, hands
 * over or starts a delivery, and saves. The steps in Sell pass their findings on in Purchase, so
 * their order matters.
 */
#include "economy/Purchases.h"

#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/OfferManager.h"
#include "economy/Prices.h"
#include "economy/ShopNews.h"
#include "economy/TimegateController.h"
#include "economy/Unlocking.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/object/EnumeratorName.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistic.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/Tuning.h"

namespace {

constexpr int FirstUnlockableProduct = 1000;

// Experience that purchases earn is paid out after the next range event.
void EarnPendingExperience(const StoreItem& item) {
  // A tenth of the prize money price, even when coins are paid, and at most 250: 1200 earns 120,
  // and 5000 earns 250.
  const float earned = std::clamp(0.1f * static_cast<float>(item.priceOfItem), 0.0f, 250.0f);
  const int pending = StoredSettings::GetInt("PendingExperience", 0);
  // Purchases made before the payout add up, and the fraction is cut off each time.
  StoredSettings::SetInt("PendingExperience", Truncate(static_cast<float>(pending) + earned));
}

// A purchase under way, with what has to be known before it changes anything.
struct Purchase {
  Row<StoreItem> item;
  Row<Weapon> weapon;  // that it is for
  bool wasPending;     // its delivery is already on the way
  bool paidWithCoins = false;
  int levelBefore = 0;  // of its upgrade line

  // Coins buy immediate delivery. A pending item is included so that HandOver doesn't start a
  // second delivery for it.
  bool IsAtOnce() const { return paidWithCoins || wasPending || !Purchases::ComesLater(*item); }
};

// A first weapon is bought while none is in use.
Row<Weapon> WeaponOf(Row<StoreItem> item) {
  if (ActiveEquipment::ACTIVEWEAPON) return ActiveEquipment::ACTIVEWEAPON;
  // The weapon on display at the dealer comes next. The item itself is the last resort, and gives
  // none if it isn't a weapon.
  return ActiveEquipment::DEALERDISPLAYWEAPON ? ActiveEquipment::DEALERDISPLAYWEAPON : item.As<Weapon>();
}

// What is bought for a finish belongs to its weapon.
void Count(const Purchase& purchase, int WeaponStatistic::*counter) {
  const auto statistic = UsageStatistics::Of(WeaponTables::WEAPONS[purchase.weapon->OwnerID()]);
  // A weapon without a statistic is not counted, and nothing is saved.
  if (!statistic) return;
  ++((*statistic).*counter);
  StorageManager::saveStats("WeaponStatistics");
}

void Record(const Purchase& purchase) {
  const StoreItem& item = *purchase.item;
  const bool standsAlone = item.typeOfItem == TypeOfItem::Weapon;
  // The item and its weapon are recorded as the same pair of product ids with which
  // RegisterPurchase asks IsProductOwned, so both places must change together. A weapon is
  // recorded without a second id.
  Player::Instance()->AddPurcahsedProduct(
      {purchase.paidWithCoins, item.priceOfItem, item.productID,
       standsAlone ? std::nullopt : std::optional(purchase.weapon->productID)});
  if (item.typeOfItem == TypeOfItem::Attachment) Count(purchase, &WeaponStatistic::attachmentsOwned);
  if (item.typeOfItem == TypeOfItem::Camouflage) Count(purchase, &WeaponStatistic::skinsOwned);
}

Delivery HandOver(const Purchase& purchase) {
  const auto& deliveries = TimegateController::present;
  const Row<StoreItem> item = purchase.item;
  if (!purchase.IsAtOnce()) {
    DebugLog("This has be set to unlock, time to wait! Also show some UI here for unlocking...");
    deliveries->AddGatedItem(item);
    return Delivery::Begun;
  }
  // A pending item is left to its delivery. With DebugSkip, or before the player has received his
  // first weapon, it goes on to be unlocked now.
  if (purchase.wasPending && !deliveries->DebugSkip && Player::Instance()->firstWeaponRecieved) {
    DebugLog("Don't add, just show the right UI");
    return Delivery::AlreadyUnderWay;
  }
  // Products with a smaller id are sold without an unlock.
  if (item->productID >= FirstUnlockableProduct) {
    Unlocking::UnlockProductID(purchase.weapon->weaponID, item->productID);
  }
  return Delivery::None;
}

// Prices adds the missing lower levels to the price of a higher one, so they are handed over with
// it. This doesn't depend on what HandOver returned: the lower levels come at once even when the
// bought level has to be waited for.
void GiveLowerLevels(const Purchase& purchase) {
  const int weaponID = purchase.weapon->weaponID;
  if (const auto upgrade = purchase.item.As<AttributeUpgrade>()) {
    Unlocking::UnlockPreviousAttributeLevels(upgrade, purchase.levelBefore, weaponID);
  } else if (const auto attachment = purchase.item.As<Attachment>();
             attachment && attachment->attachmentType == AttachmentType::Magazine &&
             attachment->IsNativeLevel()) {
    Unlocking::UnlockPreviousMagazineLevels(attachment, weaponID);
  }
}

Delivery Sell(Purchase& purchase) {
  const Books change;
  const Row<StoreItem> item = purchase.item;
  Purchases::DeductCurrency(item);
  // Has to be known before Record, which stores it, and HandOver, which decides by it whether to
  // wait.
  purchase.paidWithCoins = item->IsPaidWithCoins();
  if (item->typeOfItem == TypeOfItem::Weapon) {
    // Buying a weapon ends the current offer, whichever weapon was offered, and earns no
    // experience. Other items earn some and restart the count towards a workshop offer.
    OfferManager::EndOffer();
  } else {
    EarnPendingExperience(*item);
    OfferManager::CountUpgrade();
  }
  DebugLog("StoreItem.TypeofItem = {}", EnumeratorName(item->typeOfItem));
  DebugLog("Sending Request ");
  if (const auto upgrade = item.As<AttributeUpgrade>()) {
    // Read before HandOver can change it, so that GiveLowerLevels knows where the player stood.
    purchase.levelBefore =
        UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[purchase.weapon->OwnerID()][upgrade->bundleID];
    DebugLog("Highest purchase is... {}", purchase.levelBefore);
  }
  Record(purchase);
  const Delivery delivery = HandOver(purchase);
  GiveLowerLevels(purchase);
  Player::Save();
  return delivery;
}

// Used up at once, so it needs no weapon that it would belong to.
void SellConsumable(Row<StoreItem> item) {
  Purchases::DeductCurrency(item);
  EarnPendingExperience(*item);
  OfferManager::CountUpgrade();
  DebugLog("StoreItem.TypeofItem = {}", EnumeratorName(item->typeOfItem));
  Purchases::ProcessConsumibleItem(item);
  Player::Save();
  TellPlayer(&ShopNews::ShowSale, item, Delivery::None);
}

}  // namespace

void Purchases::Begin(Row<StoreItem> storeItem, CurrencyType currency) {
  // The currency stays on the shared row until it is set again, so a new purchase has to begin
  // here.
  storeItem->transactionCurrency = currency;
}

bool Purchases::CheckFunds(Row<StoreItem> storeItem) {
  const auto due = Prices::DueFor(*storeItem);
  // A currency that nothing is paid with fails the check, whereas DeductCurrency takes nothing for
  // it and returns 1.
  if (!due) return false;
  const bool canPay = (due->inCoins ? Player::CoinsOwned() : Player::PrizeMoneyOwned()) >= due->amount;
  // Missing funds are logged at full price but not for a sale, where the factor is 0.5.
  if (!canPay && due->factor == 1) DebugLog("Not enough {}", due->inCoins ? "Coins" : "Money");
  return canPay;
}

bool Purchases::ComesLater(const StoreItem& item) {
  // A price equal to the threshold doesn't wait yet. Training comes at once at any price, and so
  // does everything until the first weapon has been received.
  return item.priceOfItem > Tuning::timeGateThreshold && !AttributeUpgrade::IsTraining(item) &&
         !TimegateController::present->DebugSkip && Player::Instance()->firstWeaponRecieved;
}

float Purchases::DeductCurrency(Row<StoreItem> storeItem) {
  const auto due = Prices::DueFor(*storeItem);
  if (!due) return 1;
  if (due->inCoins) {
    Player::CoinsOwned() -= due->amount;
    Player::Instance()->coinsSpent += due->amount;
  } else {
    Player::PrizeMoneyOwned() -= due->amount;
    Player::Instance()->prizeMoneySpent += due->amount;
  }
  return due->factor;
}

void Purchases::ProcessConsumibleItem(Row<StoreItem> storeItem) {
  auto& extraData = Player::Instance()->extraData;
  const std::string key = storeItem->shortNameOfItem + "Purchased";
  // A missing count starts at 0, so the first purchase stores 1.
  extraData.Set(key, extraData.Get<int>(key).value_or(0) + 1);
}

void Purchases::RegisterPurchase(Row<StoreItem> storeItem) {
  DebugLog("registering Purchase of {} and ID of {} saleStatus is {}", storeItem->nameOfItem,
           storeItem->productID, storeItem->onSale ? "True" : "False");
  const Row<Weapon> weapon = WeaponOf(storeItem);
  const bool isUsedUp = storeItem->typeOfItem == TypeOfItem::Consumable;
  const bool standsAlone = isUsedUp || storeItem->typeOfItem == TypeOfItem::Weapon;
  // The weapon is read only for an item that belongs to one, because a consumable can be bought
  // when WeaponOf finds none.
  const bool alreadyOwned = Player::Instance()->IsProductOwned(
      storeItem->productID, standsAlone ? std::nullopt : std::optional(weapon->productID));
  Log::Info(" AlreadyOwned is {}", alreadyOwned ? "True" : "False");
  if (isUsedUp) return SellConsumable(storeItem);
  // The pending state is taken before the sale, since AddGatedItem in HandOver may start a
  // delivery of this same item.
  Purchase purchase{storeItem, weapon, TimegateController::present->CheckUnlockAvailability(storeItem, 0)};
  if (alreadyOwned) {
    // No currency is deducted and no purchase recorded; the unlock is merely applied again.
    Unlocking::UnlockProductID(purchase.weapon->weaponID, storeItem->productID);
    Player::Save();
    TellPlayer(&ShopNews::ShowThatItIsOwned);
    return;
  }
  const Delivery delivery = Sell(purchase);
  TellPlayer(&ShopNews::ShowSale, storeItem, delivery);
}

std::optional<std::string> Purchases::OnRegisterPurchaseComplete(const TextUpload& upload) {
  if (!upload.error) {
    DebugLog("OnRegisterPurchaseComplete - {}", upload.reply);
    return std::nullopt;
  }
  // The failure is recognised by its wording, so this text must match the error message.
  // errorReply is then returned in place of the error, and no value means success.
  const bool serverFailed = Contains(*upload.error, "(500) Internal Server Error.");
  return serverFailed ? upload.errorReply : upload.error;
}
