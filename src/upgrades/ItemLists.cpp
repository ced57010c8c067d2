/*
 * Builds the list for one mode as a routine. Each Create method settles the point and whether it
 * is unlocked, gathers the items from SourceOf, keeps what IsOffered lets through, and puts owned
 * items before the others. Attachments and mounts then get their cards a page at a time, while
 * camouflages and ammunition get all of them at once. currentItemList_ and loadedItemIndex_ carry
 * the progress from the first page to LoadPages, and Build resets both before anything else.
 */
#include "upgrades/ItemLists.h"

#include <algorithm>

#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "economy/PriceOrder.h"
#include "engine/ui/Panel.h"
#include "state/ActiveEquipment.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemEntries.h"
#include "upgrades/ItemPreview.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/NativeMagazines.h"
#include "upgrades/UpgradeLists.h"

namespace {

using Kind = AttachmentConnectionType;

constexpr std::string_view BuildingRoutine = "Building";
constexpr float ListEnd = 0.85f;  // from there on the next page is wanted

// Fills the caller's array in place. An item that is already in it is skipped and keeps its
// earlier position, so sources may overlap.
void Append(const ItemLists::Items& items, const auto& more) {
  for (const auto& item : more) {
    if (std::ranges::count(items, Row<StoreItem>(item)) == 0) items.Append(item);
  }
}

// Works on a copy and moves only the one item: A B C D with C first becomes C A B D. An item that
// isn't in the list is not added, and the order stays.
ItemLists::Items WithFirst(const ItemLists::Items& items, Row<StoreItem> first) {
  std::vector<Row<StoreItem>> ordered(items.begin(), items.end());
  const auto found = std::ranges::find(ordered, first);
  if (found != ordered.end()) std::rotate(ordered.begin(), found, found + 1);
  return ItemLists::Items(std::move(ordered));
}

}  // namespace

// ---- Building

void ItemLists::StartBuilding(ModMode mode) { Start(Build(mode), BuildingRoutine); }
void ItemLists::StopBuilding() { StopRoutines(BuildingRoutine); }

Routine ItemLists::Build(ModMode mode) {
  currentItemList_ = Items::Empty();
  loadedItemIndex_ = 0;
  // Comes before the lists, because they are sorted by price and their cards show it.
  UpgradeLists::RecalculatePrices();
  if (mode == ModMode::Attach) CreateAttachmentList();
  if (mode == ModMode::Custom) CreateUpgradeList();
  if (mode == ModMode::Skin) CreateCamouflageList();
  if (mode == ModMode::Ammo) CreateAmmoList();
  co_await NextFrame();
  activeScrollList->object->Parent()->Get<Panel>()->BringIn();
  if (mode == ModMode::Custom) attachManager->PlaceIndicator();
  if (mode == ModMode::Ammo) ScrollToActive(2);
  // Ends only when each item has had its turn, so a step that mustn't wait for the player's
  // scrolling belongs above this line.
  co_await LoadPages();
}

void ItemLists::CreateAttachmentList() {
  const Kind point = attachManager->GetActiveConnectionType();
  // Without a point there is nothing to unlock, so the ownership of a rail is asked only for a
  // real one.
  activeRailUnlocked = point == Kind::None || attachManager->IsActiveRailOwned();
  const bool hasOwnPart = (point == Kind::Stock && attachManager->hasNativeStock) || point == Kind::Magazine;
  if (!activeRailUnlocked) {
    AddLockedPoint();
  } else if (hasOwnPart) {
    As<ItemEntries>()->CreateSpecialItem("AttachmentRibbon/AttachmentIcon-Native",
                                         AttachmentTables::attachment_Native);
  }
  // ShowItems goes on to ItemPreview only if something is mounted. A preview left from before is
  // therefore cleared here in either case.
  attachManager->CleanupAttachmentPreview();
  ShowItems(GetOrderedItemList(TypeOfItem::Attachment), attachManager->GetAttachmentOnRail());
}

void ItemLists::CreateUpgradeList() {
  // The point has to be chosen first: whether it is owned, which mounts fit it and what is on it
  // are all asked of the active point below.
  warsawListActive ? attachManager->ForceSelectWarsawPoint() : SelectRailPoint();
  activeRailUnlocked = attachManager->IsActiveRailOwned();
  if (!activeRailUnlocked) {
    AddLockedPoint();
    // Replaces the ItemChosen handler that CreateSpecialItem has set. Row 0 is the locked card
    // only if the scroll list was empty when building began.
    activeScrollList->Row(0)->changed.Set({As<ItemPurchase>(), &ItemPurchase::BringInPurchase});
  }
  attachManager->CleanupAttachmentPreview();
  ShowItems(GetOrderedItemList(TypeOfItem::UpgradeAttachment), attachManager->GetUpgradeOnRail());
}

// The last one, unless it is a side mount, which has a list of its own, or an event asks for something that
// needs another.
void ItemLists::SelectRailPoint() {
  const auto& points = attachManager->upgradeIndicators;
  const auto takesRails = [](const auto& point) { return point && !point->isWarsaw; };
  const auto wanted = ActiveEquipment::SIMFOLLOWUPPURCHASE.As<Attachment>();
  // A required attachment decides the point only until the player has touched one. If no place is
  // found for it, the choice goes on as usual.
  if (wanted && !touchSelectedPoint) {
    const auto place = Fit::PlaceOfMountFor(IsSight(wanted->attachmentType), *attachManager);
    if (place) return attachManager->SetUpgradeAttachmentIndex(place->attachPoint);
  }
  const int last = attachManager->activeUpgradePointIndex;
  if (last >= 0 && last < std::ssize(points) && takesRails(points[static_cast<size_t>(last)])) {
    return attachManager->SetFirstRailOfType(Kind::Upgrade);
  }
  const auto first = std::ranges::find_if(points, takesRails);
  if (first != points.end()) attachManager->SetUpgradeAttachmentIndex((*first)->attachPoint);
}

void ItemLists::AddLockedPoint() {
  As<ItemEntries>()->CreateSpecialItem("UpgradeRibbon/UpgradeIcon-LockedGeneric",
                                       attachManager->GetActiveUpgradeAttribute(),
                                       "This point is locked. Tap to unlock it.");
}

void ItemLists::CreateCamouflageList() {
  // Takes place 0 in the list, which is why the fallback of Select below is 1: the first real
  // camouflage.
  As<ItemEntries>()->CreateSpecialItem("CamouflageRibbon/CamouflageIcon-none", CamouflageTables::camo_None_0);
  const std::string painted = As<ItemChoice>()->PaintOfWeapon();
  Row<StoreItem> inUse;
  for (const Row<StoreItem>& item : GetOrderedItemList(TypeOfItem::Camouflage)) {
    As<ItemEntries>()->CreateListItem(item);
    if (item.As<Camouflage>()->camoTexture == painted) inUse = item;
  }
  Select(inUse, 1);
  if (inUse) As<ItemChoice>()->SetCamoSliderVisibility(true);
}

void ItemLists::CreateAmmoList() {
  for (const auto& ammunition : UpgradeTables::upgradeGroup_Ammunition)
    As<ItemEntries>()->CreateListItem(ammunition);
  // If no entry carries the ammunition in use, the first one is selected.
  Select(Equipping::GetAmmoTypeInUse(), 0);
  As<ItemPreview>()->HandleStatDiff();
}

// ---- Pages

void ItemLists::ShowItems(Items items, Row<StoreItem> mounted) {
  // Only the first page has entries when Select looks for the mounted item. At the front it is
  // sure to be on that page, however dear it is.
  currentItemList_ = mounted ? WithFirst(items, mounted) : items;
  AddPage();
  if (!mounted) return;
  Select(mounted);
  As<ItemPreview>()->HandleStatDiff();
}

void ItemLists::AddPage() {
  // With 23 items the pages end at 10, 20 and 23. The index counts items and not cards, so one
  // without a card is passed over and not tried again.
  const int end = std::min(loadedItemIndex_ + PageLength, currentItemList_.Length());
  while (loadedItemIndex_ < end) As<ItemEntries>()->CreateListItem(currentItemList_[loadedItemIndex_++]);
}

// The rest of the items, as the player comes to them.
Routine ItemLists::LoadPages() {
  while (loadedItemIndex_ < currentItemList_.Length()) {
    co_await NextFrame();
    // Adds one page a frame at most, and looks at the position again in the next frame.
    if (activeScrollList->Position() >= ListEnd) AddPage();
  }
}

// Places are counted over all entries, special cards included. If neither the item nor the
// fallback gives an entry, selectedItem stays as it was.
void ItemLists::Select(Row<StoreItem> item, int otherwise) {
  const auto entries = activeScrollList->Rows();
  auto found =
      std::ranges::find_if(entries, [&](const auto& entry) { return item && ItemOf(entry) == item; });
  if (found == entries.end() && otherwise >= 0 && otherwise < std::ssize(entries)) {
    found = entries.begin() + otherwise;
  }
  if (found == entries.end()) return;
  selectedItem = *found;
  As<ItemChoice>()->SetItemSelected(selectedItem, true);
}

void ItemLists::ScrollToActive(int minCount) {
  const int place = activeScrollList->IndexOf(selectedItem);
  const int last = activeScrollList->Count() - 1 - minCount;
  // Leaves the list alone while the active entry is among the first minCount + 1. With 8 entries
  // and a minCount of 2, last is 5: the entry at 7 scrolls to 5, the one at 4 to 4, and the one at
  // 2 not at all.
  if (place > minCount && last >= 0) activeScrollList->ScrollTo(std::min(place, last));
}

// ---- Which items, and in which order

ItemLists::Items ItemLists::GetOrderedItemList(TypeOfItem itemType) const {
  // Camouflages go by their cash price, the only one that their cards show; everything else goes
  // by coins.
  const CurrencyType currency =
      itemType == TypeOfItem::Camouflage ? CurrencyType::PrizeMoney : CurrencyType::Coins;
  const Items owned = Items::Empty(), others = Items::Empty();
  for (const Row<StoreItem>& item : SourceOf(itemType)) {
    if (IsOffered(item)) (ItemOwnership::CheckOwnership(item) ? owned : others).Append(item);
  }
  // The two groups are sorted apart and then joined, so a dear item that is owned still comes
  // before a cheap one that isn't.
  const Items ordered = SortedByPrice(owned, currency);
  Append(ordered, SortedByPrice(others, currency));
  return ordered;
}

ItemLists::Items ItemLists::SourceOf(TypeOfItem itemType) const {
  const Items camouflages = Items::Empty();
  switch (itemType) {
    case TypeOfItem::Attachment:
      return Attachments();
    case TypeOfItem::UpgradeAttachment:
      return Mounts();
    case TypeOfItem::Camouflage:
      Append(camouflages, CamouflageTables::CAMOUFLAGES);
      return camouflages;
    default:
      // Ammunition doesn't come through here: CreateAmmoList takes its table directly, in the
      // order of the table.
      return Items::Empty();
  }
}

ItemLists::Items ItemLists::Attachments() const {
  const Items items = Items::Empty();
  const Kind point = attachManager->GetActiveConnectionType();
  if (point == Kind::Stock) {
    Append(items, attachManager->compatibleStocks);
  } else {
    // The whole table, whatever the point; IsOffered narrows it down to what fits.
    Append(items, AttachmentTables::AVAILABLEATTACHMENTS);
  }
  if (point == Kind::Magazine) {
    NativeMagazines::NameLevels();
    Append(items, NativeMagazines::Levels());
  }
  if (point == Kind::Barrel && attachManager->HasBarrelExtensions())
    Append(items, AttachmentTables::BARRELEXTENSIONS);
  return items;
}

ItemLists::Items ItemLists::Mounts() const {
  const Items items = Items::Empty();
  if (warsawListActive) Append(items, UpgradeTables::WARSAWATTACHMENTS);
  // The side mounts stand alone unless the player has touched such a point; then the mounts for
  // the current point follow them. Without the side list, only those for the current point are
  // shown.
  if (!warsawListActive || touchSelectedWarsaw) Append(items, attachManager->GetUpgradesForCurrentPoint());
  return items;
}

bool ItemLists::IsOffered(Row<StoreItem> item) const {
  if (const auto attachment = item.As<Attachment>()) {
    // A negative status keeps the attachment out of the list for this weapon, even if the point
    // would take it.
    return attachment->itemPurchaseStatus[myWeaponID] >= 0 &&
           GetAttachmentFilter(attachment->attachmentType, attachManager->GetActiveConnectionType());
  }
  if (item->typeOfItem != TypeOfItem::Camouflage) return true;
  // The position in the table is also the index into the weapon's camouflageIndex, so the two have
  // to keep the same order. Only a value of 1 offers the camouflage.
  const auto place =
      std::ranges::find(CamouflageTables::CAMOUFLAGES, item, [](auto row) { return Row<StoreItem>(row); });
  return ActiveEquipment::ACTIVEWEAPON
             ->camouflageIndex[static_cast<int>(place - CamouflageTables::CAMOUFLAGES.begin())] == 1;
}

bool ItemLists::GetAttachmentFilter(AttachmentType myAttachmentType,
                                    AttachmentConnectionType compareType) const {
  // Decided before the sight filter, which would otherwise treat this type as something that isn't
  // a sight.
  if (myAttachmentType == AttachmentType::notApplicable) return compareType != Kind::Magazine;
  // On this kind of point filterScopes splits the list in two: when set it lets only sights
  // through, otherwise only the rest. Other kinds of points ignore it.
  if (compareType == Kind::Picatinny && IsSight(myAttachmentType) != filterScopes) return false;
  return attachManager->Takes(compareType, myAttachmentType);
}
