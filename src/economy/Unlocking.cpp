/*
 * Writes ownership into the catalogue: a flag on weapons and licences, a status for each weapon on
 * attachments and camouflages, and a level for each weapon and bundle of attribute upgrades.
 * UnlockProductID holds back what is still being delivered and passes the rest to ForceGateUnlock,
 * which does the marking and is also called directly when a delivery ends. Buying a higher level
 * also gives the lower ones, which are added to the purchase records. Deliveries are asked through
 * TimegateController::present, so that has to be awake first.
 */
#include "economy/Unlocking.h"

#include <ranges>

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/ProductTable.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/TimegateController.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "profile/Player.h"
#include "profile/backend/ProductFetch.h"
#include "state/DebugMode.h"

namespace {

// Above 0 means owned, 0 not owned, and below 0 that the weapon can't take it. Tests for ownership
// must therefore ask for more than 0, not for anything but 0.
constexpr int Owned = 1, DoesNotFit = -9;

// What an alternate finish gets its source weapon gets too.
std::vector<int> WithSource(int weaponID) {
  const int owner = WeaponTables::WEAPONS[weaponID]->OwnerID();
  return owner == weaponID ? std::vector{weaponID} : std::vector{weaponID, owner};
}

// The level is given at once, so an order for it that is still in the queue is taken out. The
// caller saves the player.
void UnlockLevel(int weaponID, Row<StoreItem> level) {
  for (const int id : WithSource(weaponID)) Unlocking::ForceGateUnlock(id, level->productID);
  const auto& deliveries = TimegateController::present;
  if (deliveries->CheckUnlockAvailability(level, 0)) {
    deliveries->RemovePendingItem(level, WeaponTables::WEAPONS[weaponID]->OwnerID());
  }
}

// The marks in the catalogue aren't saved. Without these records the levels given along with a
// purchase would be gone after the next load.
void RecordLevels(const std::vector<Row<StoreItem>>& levels, bool paidWithCoins, int weaponProductID) {
  DebugLog("We have {} items to send to the server", levels.size());
  for (const Row<StoreItem> level : levels) {
    Player::Instance()->AddPurcahsedProduct({paidWithCoins, 0, level->productID, weaponProductID});
  }
}

}  // namespace

void Unlocking::UnlockProductID(int weaponID, int productID) {
  DebugLog("Unlocking ProductID {} weaponID {}", productID, weaponID);
  const auto& deliveries = TimegateController::present;
  // Stops a product that is paid for but still on its way from being unlocked early through its
  // purchase record.
  if (!deliveries->DebugSkip && deliveries->IsOnItsWay(productID, weaponID)) {
    DebugLog("You are waiting for this product to unlock man!");
    return;
  }
  ForceGateUnlock(weaponID, productID);
  const Row<StoreItem> row = ProductTable::FindProduct(productID);
  if (!row) return Log::Warning("ATTEMPT TO UNLOCK PRODUCT FAILED - PRODUCT ID UNRECOGNISED");
  const int owner = WeaponTables::WEAPONS[weaponID]->OwnerID();
  // Accessories and upgrades bought for a finish count for its source weapon too. A weapon is left
  // out, as its flag doesn't depend on weaponID.
  if (owner != weaponID && row->typeOfItem != TypeOfItem::Weapon) ForceGateUnlock(owner, productID);
}

// Marks the product for this one weapon without asking whether it is on its way. For an attribute
// upgrade on a finish, the source weapon needs a call of its own, because ApplyHighestLevel reads
// the level from there.
void Unlocking::ForceGateUnlock(int weaponID, int productID) {
  DebugLog("Unlocking ProductID {} weaponID {}", productID, weaponID);
  const Row<StoreItem> row = ProductTable::FindProduct(productID);
  if (!row) {
    DebugLog("Product ID {}, does not exist!", productID);
    return;
  }
  switch (row->typeOfItem) {
    case TypeOfItem::Weapon:
      row.As<Weapon>()->itemPurchased = true;
      break;
    case TypeOfItem::Licence:
      row.As<Licence>()->itemPurchased = true;
      break;
    case TypeOfItem::Attachment:
    case TypeOfItem::Camouflage:
    case TypeOfItem::UpgradeAttachment:
      row->itemPurchaseStatus[weaponID] = Owned;
      break;
    case TypeOfItem::AttributeUpgrade: {
      const auto upgrade = row.As<AttributeUpgrade>();
      int& level = UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[weaponID][upgrade->bundleID];
      // Levels may be unlocked in any order: with level 3 owned, unlocking level 2 leaves it at 3.
      level = std::max(level, upgrade->upgradeLevel);
      ApplyHighestLevel(weaponID, upgrade->bundleID);
      break;
    }
    default:
      break;  // consumables are used up, not owned
  }
}

// WId is the product id of the weapon, while unlocking needs its weaponID, the index into WEAPONS.
// WId has to name a weapon in the catalogue; this isn't tested.
void Unlocking::RestoreWeaponOwnership(const ProductFetch& productFetch) {
  const auto weapon = ProductTable::FindProduct(productFetch.WId).As<Weapon>();
  UnlockProductID(weapon->weaponID, productFetch.WId);
  for (const int accessory : productFetch.Accs) UnlockProductID(weapon->weaponID, accessory);
}

// Also wipes the marks of attachments that don't fit, so LockProductID has to run again
// afterwards.
void Unlocking::ForgetOwnership() {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) weapon->itemPurchased = false;
  for (const auto& pack : StoreTables::LICENCES) {
    for (const Row<Licence>& licence : pack) licence->itemPurchased = false;
  }
  const auto clear = [](const auto& rows) {
    // In place: a camouflage and its row in the store share one array.
    for (const auto& row : rows) std::ranges::fill(row->itemPurchaseStatus, 0);
  };
  clear(AttachmentTables::ATTACHMENTS);
  clear(AttachmentTables::NATIVEMAGAZINES);
  clear(AttachmentTables::BARRELEXTENSIONS);
  clear(UpgradeTables::UPGRADEATTACHMENTS);
  clear(CamouflageTables::CAMOUFLAGES);
  UpgradeTables::BuildOwnership();
  Ratings::BuildRatings();
}

// Goes through every weapon, owned or not, and marks its included products on the source weapon.
void Unlocking::UnlockIncludedProducts() {
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (!weapon->includedProducts) continue;
    for (const int productID : weapon->includedProducts) UnlockProductID(weapon->OwnerID(), productID);
  }
}

void Unlocking::LockProductID() {
  for (int weaponID = 0; weaponID < WeaponTables::WEAPONS.Length(); ++weaponID) LockProductID(weaponID);
}

void Unlocking::LockProductID(int weaponID) {
  if (WeaponTables::WEAPONS[weaponID]->isAlternate) return;
  const auto& incompatible = AttachmentTables::WEAPONINATTACHMENTCOMPATIBILITY[weaponID];
  if (!incompatible) return;
  // These are positions in ATTACHMENTS, not product ids. The mark replaces whatever status was
  // there, Owned included.
  for (const int position : incompatible) {
    AttachmentTables::ATTACHMENTS[position]->itemPurchaseStatus[weaponID] = DoesNotFit;
  }
}

void Unlocking::UnlockPreviousAttributeLevels(Row<AttributeUpgrade> attribueUpgrade, int prevHighestIndex,
                                              int weaponID) {
  const int weaponProductID = ProductTable::GetProductIdForWeaponId(weaponID);
  const bool paidWithCoins = attribueUpgrade->IsPaidWithCoins();
  const auto& levels = UpgradeTables::UPGRADEBUNDLES[attribueUpgrade->bundleID]->upgrades;
  std::vector<Row<StoreItem>> given;
  // levels[i] holds level i + 1, and prevHighestIndex is the level owned before. Going from level
  // 1 to 4 runs over i = 1 and 2, which gives levels 2 and 3. The bought level itself is left to
  // the caller.
  for (int i = std::max(prevHighestIndex, 0); i < attribueUpgrade->upgradeLevel - 1; ++i) {
    UnlockLevel(weaponID, levels[i]);
    given.emplace_back(levels[i]);
  }
  RecordLevels(given, paidWithCoins, weaponProductID);
}

void Unlocking::UnlockPreviousMagazineLevels(Row<Attachment> attachmentProduct, int weaponID) {
  const int weaponProductID = ProductTable::GetProductIdForWeaponId(weaponID);
  const bool paidWithCoins = attachmentProduct->IsPaidWithCoins();
  std::vector<Row<StoreItem>> given;
  bool passedTheBoughtOne = false;
  // Walks down from the largest end of the list. With A, B, C, D in the list, A owned and D
  // bought, it gives C and B and stops at A, taking whatever lies below an owned one as owned.
  for (const Row<Attachment>& level : std::views::reverse(AttachmentTables::NATIVEMAGAZINES)) {
    if (passedTheBoughtOne) {
      if (level->itemPurchaseStatus[weaponID] > 0) break;
      UnlockLevel(weaponID, level);
      given.emplace_back(level);
    }
    // Set after the test above, so that the bought magazine itself is neither given nor recorded
    // here.
    passedTheBoughtOne = passedTheBoughtOne || level->productID == attachmentProduct->productID;
  }
  RecordLevels(given, paidWithCoins, weaponProductID);
}

// Ammunition works only once it is fitted.
void Unlocking::ApplyHighestLevel(int weaponID, int bundleID) {
  const int owner = WeaponTables::WEAPONS[weaponID]->OwnerID();
  // Read from the source weapon, whichever finish was passed in. Levels count from 1, hence the
  // level - 1 below; 0 means that nothing of this bundle is owned.
  const int level = UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[owner][bundleID];
  if (level < 1) return;
  const auto upgrade = UpgradeTables::UPGRADEBUNDLES[bundleID]->upgrades[level - 1];
  if (upgrade->upgradeType == UpgradeType::AmmunitionType) return;
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (weapon->OwnerID() == owner) WeaponRatings::AddAttributeBonus(upgrade, weapon->weaponID);
  }
}
