/*
 * Keeps the queue of paid items that are still to come. AddGatedItem puts an entry in with its due
 * time, and CheckUnlockStatus, repeated while the check runs, unlocks what is due, saves and then
 * announces it. An entry goes from Waiting to Arrived to Seen, and the next check in the menus
 * drops it. Most questions about an item go through CheckUnlockAvailability, which leaves the
 * place of the entry in currentIndex for its caller to use at once.
 */
#include "economy/TimegateController.h"

#include <algorithm>

#include "catalogue/AttributeUpgrade.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/ItemNames.h"
#include "catalogue/ProductTable.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/WeaponTables.h"
#include "economy/DeliveryTerms.h"
#include "economy/ShopNews.h"
#include "economy/Unlocking.h"
#include "engine/object/Operations.h"
#include "engine/platform/Notifications.h"
#include "engine/time/DateTime.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

// Kept as numbers in the stored entries, so a changed value would give queues already saved
// another meaning.
enum State { Waiting = 0, Arrived = 1, Seen = 2 };

constexpr float CheckEvery = 30;  // seconds

// An entry with a price of 0 takes the price from the catalogue. The product has to exist, which
// Exists makes sure of for entries that are loaded.
int PriceOf(const GatedPurchase& entry) {
  return entry.priceOfItem ? entry.priceOfItem : ProductTable::FindProduct(entry.itemID)->priceOfItem;
}

// Seconds; negative once due. Where the clock was ahead when it was ordered, it takes its time from now on.
double TimeLeft(GatedPurchase& entry) {
  // No entry can have more left than a full delivery takes. If one of 10 minutes was ordered with
  // the clock a day ahead, its due time is moved to 10 minutes from now and saved. Asking for the
  // time can therefore change the entry.
  const DateTime now = DateTime::Now(), latest = now.AddSeconds(DeliveryTerms::Minutes(PriceOf(entry)) * 60);
  if (latest < entry.unlockTime) {
    entry.unlockTime = latest;
    Player::Save();
  }
  return now.SecondsUntil(entry.unlockTime);
}

int WeaponInUse() { return ActiveEquipment::ACTIVEWEAPON ? CatalogueLookups::GetActiveWeaponID() : 0; }

std::string NameOf(const GatedPurchase& entry) {
  return ItemNames::On(*WeaponTables::WEAPONS[entry.weapon], *ProductTable::FindProduct(entry.itemID));
}

// ForceProductUnlock builds this text again to cancel the notification, so it must come out the
// same for the same entry.
std::string NewsOf(const GatedPurchase& entry) {
  const auto upgrade = ProductTable::FindProduct(entry.itemID).As<AttributeUpgrade>();
  const bool isAmmunition = upgrade && upgrade->upgradeType == UpgradeType::AmmunitionType;
  return NameOf(entry) + (isAmmunition ? " Rounds have" : " has") + " arrived";
}

void AnnounceLater(const GatedPurchase& entry, double seconds) {
  const std::string news = NewsOf(entry);
  Notifications::Schedule(seconds, {.title = news + "!", .text = news + " in Brassmoor 3!", .silent = true});
}

void LogDelivery(const GatedPurchase& entry, std::string_view news) {
  Log::Info("{} {}, ordered with the {} in hand", NameOf(entry), news,
            WeaponTables::WEAPONS[entry.weapon]->nameOfItem);
}

// Each kind has a list of its own, and accessories share one.
AttachmentType KindOf(AttachmentType type) {
  using enum AttachmentType;
  // CheckForUnviewedItem compares its test with these results, so asking it for Barrel finds
  // nothing; barrels are found under Suppressor.
  if (IsSight(type)) return Scope;
  if (type == Barrel) return Suppressor;
  return type == Suppressor || type == Stock || type == Magazine ? type : notApplicable;
}

// A stored queue may come from a game that sells other things.
bool Exists(const Shared<GatedPurchase>& entry) {
  // Later code uses the product and the weapon's row without testing them, so entries that lack
  // either are left out here.
  return entry && ProductTable::FindProduct(entry->itemID) && entry->weapon >= 0 &&
         entry->weapon < WeaponTables::WEAPONS.Length();
}

}  // namespace

// The list in extraData goes before the one in storedGatedPurchases. Without either, the queue
// ends up empty, not null.
void TimegateController::InitialiseSavedArray() {
  const auto player = Player::Instance();
  const auto stored = player->extraData.Get<Array<Shared<GatedPurchase>>>("storedTimegateItems");
  const auto queue = stored ? *stored : player->storedGatedPurchases;
  pendingUnlocks = Array<Shared<GatedPurchase>>::Empty();
  if (!queue) return;
  for (const auto& entry : queue) {
    if (Exists(entry)) pendingUnlocks.Append(entry);
  }
}

// Writes both places that InitialiseSavedArray reads, so that they agree. Nothing reaches the file
// until Player::Save.
void TimegateController::StoreInRecord() const {
  const auto player = Player::Instance();
  player->extraData.Set("storedTimegateItems", pendingUnlocks);
  player->storedGatedPurchases = pendingUnlocks;
}

void TimegateController::SaveTimegateInformation() {
  StoreInRecord();
  Player::Save();
}

// Does nothing if the item already has an entry, even one that has arrived. The entry keeps the
// price, from which TimeLeft and CalculateCoinCost work later.
void TimegateController::AddGatedItem(Row<StoreItem> item) {
  if (CheckUnlockAvailability(item, 0)) return;
  const double minutes = DeliveryTerms::Minutes(item->priceOfItem);
  if (!pendingUnlocks) pendingUnlocks = Array<Shared<GatedPurchase>>::Empty();
  const auto entry = Shared<GatedPurchase>::Make(GatedPurchase{
      item->productID, DateTime::Now().AddSeconds(minutes * 60), WeaponInUse(), item->priceOfItem, Waiting});
  pendingUnlocks.Append(entry);
  SaveTimegateInformation();
  LogDelivery(*entry, fmt::format("comes in {:.1f} minutes", minutes));
  if (PlayerSettings::UNLOCK_NOTIFICATIONS) AnnounceLater(*entry, minutes * 60);
}

// Builds a new array, after which currentIndex may point to another entry or past the end. The
// index must be valid, and the caller saves.
void TimegateController::RemoveEntry(int index) {
  std::vector<Shared<GatedPurchase>> kept(pendingUnlocks.begin(), pendingUnlocks.end());
  kept.erase(kept.begin() + index);
  pendingUnlocks = Array(std::move(kept));
  StoreInRecord();
}

void TimegateController::RemovePendingItem(Row<StoreItem> thisItem, int weaponID) {
  const auto entry = std::ranges::find_if(pendingUnlocks, [&](const auto& pending) {
    return pending->itemID == thisItem->productID && pending->weapon == weaponID;
  });
  if (entry != pendingUnlocks.end()) RemoveEntry(static_cast<int>(entry - pendingUnlocks.begin()));
}

// Sets currentIndex when it finds something and otherwise leaves the old value, so read it only
// after a true answer. A weapon passed as an item matches whatever weapon was in hand when it was
// ordered; a bare product id has to match the weapon in use.
bool TimegateController::CheckUnlockAvailability(Row<StoreItem> item, int itemInt) {
  if (!pendingUnlocks) return false;
  const int weapon = WeaponInUse(), productID = item ? item->productID : itemInt;
  const bool anyWeapon = item && item->typeOfItem == TypeOfItem::Weapon;
  bool found = false;
  for (int i = 0; i < pendingUnlocks.Length(); ++i) {
    const GatedPurchase& entry = *pendingUnlocks[i];
    if (entry.itemID != productID || (!anyWeapon && entry.weapon != weapon)) continue;
    currentIndex = i;
    found = true;
    if (item) break;  // an item means its first entry, a product id its last
  }
  return found;
}

bool TimegateController::CheckForUnviewedItem(TypeOfItem type, AttachmentType test) const {
  return pendingUnlocks && std::ranges::any_of(pendingUnlocks, [&](const Shared<GatedPurchase>& entry) {
           if (entry->hasUnlocked != Arrived) return false;
           if (type != TypeOfItem::Weapon && entry->weapon != WeaponInUse()) return false;
           const Row<StoreItem> item = ProductTable::FindProduct(entry->itemID);
           const auto attachment = item.As<Attachment>();
           return item->typeOfItem == type &&
                  KindOf(attachment ? attachment->attachmentType : AttachmentType::notApplicable) == test;
         });
}

// The entry stays in the queue as Seen. The next check in the menus removes it and saves, since
// the queue has become shorter.
bool TimegateController::TakeNews(Row<StoreItem> item) {
  if (!CheckUnlockAvailability(item, 0) || pendingUnlocks[currentIndex]->hasUnlocked != Arrived) return false;
  pendingUnlocks[currentIndex]->hasUnlocked = Seen;
  return true;
}

// A finish asks for its source weapon, under whose number the entry is looked up. Leaves
// currentIndex alone.
bool TimegateController::IsOnItsWay(int productID, int weaponID) const {
  if (!pendingUnlocks) return false;
  const int owner = WeaponTables::WEAPONS[weaponID]->OwnerID();
  const bool isWeapon = static_cast<bool>(ProductTable::FindProduct(productID).As<Weapon>());
  return std::ranges::any_of(pendingUnlocks, [&](const auto& entry) {
    return entry->itemID == productID && entry->hasUnlocked == Waiting &&
           (isWeapon || entry->weapon == owner);
  });
}

double TimegateController::ReturnTimeRemaining(Row<StoreItem> item) {
  return CheckUnlockAvailability(item, 0) ? TimeLeft(*pendingUnlocks[currentIndex]) : 0;
}

// Goes by the state, not the clock: an item that is due still counts as waiting until a check has
// unlocked it.
bool TimegateController::IsWaitingFor(Row<StoreItem> item) {
  return CheckUnlockAvailability(item, 0) && pendingUnlocks[currentIndex]->hasUnlocked == Waiting;
}

// Before the purchase this is what skipping the wait would cost at the item's present price;
// afterwards it goes by the price in the entry.
int TimegateController::CalculateCoinCost(Row<StoreItem> item) {
  if (!CheckUnlockAvailability(item, 0)) return DeliveryTerms::CoinsToSkip(item->priceOfItem);
  GatedPurchase& entry = *pendingUnlocks[currentIndex];
  return TimeLeft(entry) > 0 ? DeliveryTerms::CoinsToSkip(PriceOf(entry)) : 0;
}

void TimegateController::ForceProductUnlock(Row<StoreItem> item) {
  if (!CheckUnlockAvailability(item, 0)) return;
  // Holds on to the entry, which is still needed for the log and the notification once RemoveEntry
  // has taken it out of the queue.
  const auto entry = pendingUnlocks[currentIndex];
  Unlocking::ForceGateUnlock(entry->weapon, entry->itemID);
  RemoveEntry(currentIndex);
  Player::Save();
  LogDelivery(*entry, "has come");
  const double early = DateTime::Now().SecondsUntil(entry->unlockTime);
  if (early > 1) Notifications::Cancel(NewsOf(*entry) + "!", early);  // else it has just come by itself
}

bool TimegateController::IsPlayerInMenus() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  return mode == GameMode::Menu || mode == GameMode::Simulator || mode == GameMode::Upgrades ||
         mode == GameMode::Dealer;
}

void TimegateController::StartCheck() {
  // Calls the method by its name, which has to be listed in OPERATIONS at the end.
  Invoke("RepeatStatus", 0, CheckEvery);
  isRunning = true;
}

void TimegateController::CancelCheck() {
  CancelInvokes("RepeatStatus");
  isRunning = false;
}

void TimegateController::RepeatStatus() { Start(CheckUnlockStatus()); }

// Unlocks, marks and saves everything that is due before the first co_await. A check that starts
// while an announcement is still showing thus finds these entries as Arrived and doesn't announce
// them again.
Routine TimegateController::CheckUnlockStatus() {
  if (!pendingUnlocks || !IsPlayerInMenus()) co_return;
  std::vector<Shared<GatedPurchase>> arrived, kept;
  for (const auto& entry : pendingUnlocks) {
    if (entry->hasUnlocked == Waiting && TimeLeft(*entry) <= 0) {
      Unlocking::ForceGateUnlock(entry->weapon, entry->itemID);
      entry->hasUnlocked = Arrived;
      arrived.push_back(entry);
    }
    if (entry->hasUnlocked != Seen) kept.push_back(entry);
  }
  // Covers entries dropped as Seen as well: with three in the queue, one of them seen and none
  // newly due, two are kept and the queue is saved.
  const bool changed = !arrived.empty() || std::ssize(kept) != pendingUnlocks.Length();
  pendingUnlocks = Array(std::move(kept));
  if (changed) SaveTimegateInformation();
  // Goes through its own list, as the queue may change while an announcement is awaited.
  for (const auto& entry : arrived) {
    LogDelivery(*entry, "has come");
    if (const auto news = Menu<ShopNews>()) {
      co_await news->ShowArrival(ProductTable::FindProduct(entry->itemID),
                                 WeaponTables::WEAPONS[entry->weapon]);
    }
  }
}

OPERATIONS(TimegateController, RepeatStatus)
