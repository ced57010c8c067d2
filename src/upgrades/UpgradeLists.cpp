/*
 * Builds the workshop's lists for the active weapon and answers whether anything is left to buy.
 * GenerateUpgradeList sets the prices first, then looks for rails and missing mounts, fills the
 * lists and sorts some of them by price. IsLocked reads the rail flags that FindRails left behind,
 * so they must be up to date when it is asked. HasUpgradesLeft uses neither lists nor flags and
 * works from the weapon's data instead.
 */
#include "upgrades/UpgradeLists.h"

#include "attachments/SimGUIFunctions.h"
#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "economy/ItemOwnership.h"
#include "economy/PriceOrder.h"
#include "economy/Prices.h"
#include "economy/TimegateController.h"
#include "events/RequiredItem.h"
#include "menu/SimulatorMenus.h"
#include "state/ActiveEquipment.h"
#include "upgrades/NativeMagazines.h"
#include "upgrades/TrainingPopup.h"

namespace {

using Items = UpgradeLists::Items;

// Neither owned nor made for other weapons. An alternate finish takes whatever its owner likes.
bool IsMissing(Row<StoreItem> item) {
  return item->itemPurchaseStatus[CatalogueLookups::GetActiveWeaponID()] == 0 &&
         !ItemOwnership::CheckOwnership(item);
}

// Append works through the const reference, so the caller's own list grows. Candidates keep their
// order.
void AddMissing(const Items& items, const auto& candidates) {
  for (const auto& candidate : candidates) {
    if (IsMissing(candidate)) items.Append(candidate);
  }
}

// The raw table value, which can be negative for a weapon that has no such line. Callers must test
// or clamp it before using it as an index.
int OwnedLevels(const UpgradeBundle& line) {
  return UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[CatalogueLookups::GetActiveWeaponID()][line.indexReference];
}

// What is on its way is paid for, too.
int PaidLevels(const UpgradeBundle& line) {
  const auto isOnItsWay = [](const Row<AttributeUpgrade>& level) {
    return TimegateController::present->IsOnItsWay(level->productID, CatalogueLookups::GetActiveWeaponID());
  };
  // Counting goes on from the owned levels and stops at the first that isn't on its way. With 2 of
  // 5 levels owned and the third ordered, paid goes from 2 to 3. The clamp keeps a negative entry
  // from becoming an index.
  int paid = std::max(OwnedLevels(line), 0);
  while (paid < line.upgrades.Length() && isOnItsWay(line.upgrades[paid])) ++paid;
  return paid;
}

// The one that is on its way or that an event asks for, else the cheapest that the weapon doesn't have.
Row<UpgradeAttachment> MissingMount(Direction direction) {
  // Sorting comes first because the last loop simply takes the first missing mount as the
  // cheapest.
  const auto fitting = SortedByPrice(
      Array(UpgradeLists::WeaponPoints()->GetCompatibleUpgradesForDirection(direction)), CurrencyType::Coins);
  for (const auto& mount : fitting) {
    if (TimegateController::present->IsWaitingFor(mount)) return mount;
  }
  const auto required = RequiredItem::GetRequiredItem().As<UpgradeAttachment>();
  // A required item that is no mount turns into none and isn't found among the fitting ones, so
  // IsMissing, which reads the item, isn't reached with it.
  if (std::ranges::count(fitting, required) > 0 && IsMissing(required)) return required;
  for (const auto& mount : fitting) {
    if (IsMissing(mount)) return mount;
  }
  return nullptr;
}

void PutInFront(Items& items, Row<StoreItem> item) {
  Items longer = {item};
  for (const Row<StoreItem>& other : items) longer.Append(other);
  items = longer;
}

}  // namespace

Ref<SimGUIFunctions> UpgradeLists::WeaponPoints() {
  return SimulatorMenus::GetLocalControl()->Get<SimGUIFunctions>();
}

void UpgradeLists::RecalculatePrices() {
  Prices::ResetAmmoPrices();
  Prices::ResetNativeMagazinePrices();
  Prices::ResetTrainingPrices();
  const int weaponID = CatalogueLookups::GetActiveWeaponID();
  Prices::RecalculateNativeMagazinePrices(NativeMagazines::Levels(), weaponID);
  // Ammunition goes by paid levels, not owned ones, so a level still on its way already counts
  // towards the price.
  Prices::RecalculateAmmoPrices(PaidLevels(*UpgradeTables::upgradeBundle_Ammuntion));
  Prices::RecalculateTrainingPrices(weaponID);
}

void UpgradeLists::GenerateUpgradeList() {
  using enum UpgradeList;
  using U = UpgradeTables;
  // Prices have to be settled before the sorting below, and FindRails has to run before
  // ListAccessories, which asks for its flags and mounts.
  RecalculatePrices();
  FindRails();
  for (Items& items : upgrades_) items = Items::Empty();
  ListLevels(Accuracy, *U::upgradeBundle_Accuracy);
  ListLevels(DPS, *U::upgradeBundle_Ammuntion);
  ListLevels(OperationSpeed, *U::upgradeBundle_ReloadSpeed);
  ListLevels(OperationSpeed, *U::upgradeBundle_SightSpeed);
  ListMagazines();
  ListAccessories();
  // Accuracy and Stability are left out and keep the order in which they were filled.
  for (const UpgradeList list : {Capacity, DPS, Essential}) {
    In(list) = SortedByPrice(In(list), CurrencyType::Coins);
  }
  In(OperationSpeed) = SortedByPrice(In(OperationSpeed), CurrencyType::PrizeMoney);
  // Mastery is appended after its list was sorted, so it stays at the end whatever it costs.
  ListLevels(OperationSpeed, *U::upgradeBundle_Mastery);
  // Mounts go in after sorting, so they lead the list at any price. With S for the scope, F for
  // the fore and A, B already listed, the result is F, S, A, B. One mount that serves both
  // directions is put in once.
  if (scopeUpgrade) PutInFront(In(Essential), scopeUpgrade);
  if (foreUpgrade && foreUpgrade != scopeUpgrade) PutInFront(In(Essential), foreUpgrade);
}

void UpgradeLists::FindRails() {
  const auto points = WeaponPoints();
  canAttachScope = points->SearchForRailDirection(Direction::Up, false);
  canAttachFore = points->SearchForRailDirection(Direction::Down, false);
  // A mount is looked for only where the rail is missing, so the flag and the mount for one
  // direction are never both set.
  scopeUpgrade = canAttachScope ? nullptr : MissingMount(Direction::Up);
  foreUpgrade = canAttachFore ? nullptr : MissingMount(Direction::Down);
}

void UpgradeLists::ListLevels(UpgradeList list, const UpgradeBundle& line) {
  const int owned = OwnedLevels(line);
  if (owned < 0) return;  // the weapon knows no such levels
  // The owned count is also the index of the next level: with 2 of 5 owned, indices 2, 3 and 4 are
  // listed. Levels on their way aren't owned yet and therefore stay in the list.
  for (int i = owned; i < line.upgrades.Length(); ++i) In(list).Append(line.upgrades[i]);
}

void UpgradeLists::ListMagazines() {
  // Without a place for a magazine, Capacity stays empty.
  if (!WeaponPoints()->SearchForRailDirection(Direction::Magazine, false)) return;
  NativeMagazines::NameLevels();
  const Items& magazines = In(UpgradeList::Capacity);
  for (const Row<Attachment>& attachment : AttachmentTables::AVAILABLEATTACHMENTS) {
    if (attachment->attachmentType == AttachmentType::Magazine && IsMissing(attachment))
      magazines.Append(attachment);
  }
  AddMissing(magazines, NativeMagazines::Levels());
}

void UpgradeLists::ListAccessories() {
  using A = AttachmentTables;
  const auto points = WeaponPoints();
  // A mount on offer counts like a rail, so the player sees what it would make possible. IsLocked
  // holds such items back until FindRails has found the rail.
  const bool takesSights = canAttachScope || scopeUpgrade;
  const bool takesGrips = canAttachFore || foreUpgrade;
  if (takesSights) AddMissing(In(UpgradeList::Accuracy), A::SIMPLEUPGRADE_SCOPEPATH);
  if (takesSights || takesGrips) AddMissing(In(UpgradeList::Essential), A::SIMPLEUPGRADE_ESSENTIALPATH);
  const Items& stability = In(UpgradeList::Stability);
  if (takesGrips) AddMissing(stability, A::SIMPLEUPGRADE_STABPATH);
  if (points->SearchForRailDirection(Direction::Barrel, false)) {
    AddMissing(stability, std::array{A::attachment_SMGSuppressor});
  }
  // Only the first compatible stock is considered. If that one isn't missing, no other takes its
  // place.
  if (!points->compatibleStocks.empty()) AddMissing(stability, std::array{points->compatibleStocks.front()});
}

bool UpgradeLists::HasUpgradesLeft() const {
  using A = AttachmentTables;
  using U = UpgradeTables;
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  if (!weapon) return false;
  // Paid levels count here, so orders don't call the player back: with 4 of 5 owned and the fifth
  // on its way, paid is 5 and nothing is left. The first test leaves out lines the weapon doesn't
  // have.
  const auto hasLevels = [](const Row<UpgradeBundle>& line) {
    return OwnedLevels(*line) >= 0 && PaidLevels(*line) < line->upgrades.Length();
  };
  if (std::ranges::any_of(
          std::array{U::upgradeBundle_Accuracy, U::upgradeBundle_Ammuntion, U::upgradeBundle_ReloadSpeed,
                     U::upgradeBundle_SightSpeed, U::upgradeBundle_Mastery},
          hasLevels))
    return true;

  // An item on its way isn't owned yet and would pass as missing, hence the second test.
  const auto isForSale = [](const Row<Attachment>& item) {
    return IsMissing(item) && !TimegateController::present->IsWaitingFor(item);
  };
  // The default configuration is asked instead of WeaponPoints, which needs the weapon on the
  // table.
  const bool takesMagazines =
      !ConfigPoints::At(weapon->defaultConfig->railNames, SimGUIFunctions::Magazine).empty();
  if (takesMagazines && std::ranges::any_of(NativeMagazines::Levels(), isForSale)) return true;

  const auto fits = [&](const Row<Attachment>& item) {
    return isForSale(item) && Fit::HasPlaceFor(item, weapon);
  };
  const auto isMagazine = [&](const Row<Attachment>& item) {
    return item->attachmentType == AttachmentType::Magazine && fits(item);
  };
  return std::ranges::any_of(A::AVAILABLEATTACHMENTS, isMagazine) ||
         std::ranges::any_of(A::SIMPLEUPGRADE_SCOPEPATH, fits) ||
         std::ranges::any_of(A::SIMPLEUPGRADE_ESSENTIALPATH, fits) || fits(A::attachment_SMGSuppressor);
}

bool UpgradeLists::IsLocked(UpgradeList list, Row<StoreItem> item) const {
  // Of the levels, only mastery can be locked; all others are open at once.
  if (const auto level = item.As<AttributeUpgrade>()) {
    return level->upgradeType == UpgradeType::Mastery && !TrainingPopup::TestIfMasteryTrainingAvailable();
  }
  const auto attachment = item.As<Attachment>();
  if (!attachment) return false;
  switch (list) {
    case UpgradeList::Accuracy:
      return !canAttachScope;
    // Stocks and suppressors don't need the lower rail, so they stay open without it. Essential
    // items need just one of the two rails, and Capacity falls through to the default and is never
    // locked.
    case UpgradeList::Stability:
      return !canAttachFore && attachment->attachmentType != AttachmentType::Stock &&
             attachment->attachmentType != AttachmentType::Suppressor;
    case UpgradeList::Essential:
      return !canAttachFore && !canAttachScope;
    default:
      return false;
  }
}
