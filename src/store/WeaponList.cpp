/*
 * Builds the rows of the ribbon and answers their taps. CreateGunList makes a row for each ordered
 * weapon that may be shown, and InitOverlay writes on a row what a tap will do. ItemChosen
 * compares the tapped row with selectedItem: another row is only selected, the same one acts.
 * Buying goes from BringInPurchase through Buy, which share activePurchase, to PurchaseClose,
 * which rebuilds the list once the weapon is owned. A row without a weapon in its data is the
 * entry that switches the weapons for sale on and off.
 */
#include "store/WeaponList.h"

#include <algorithm>

#include "catalogue/ProductTable.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "economy/PriceOrder.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/Ribbons.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "profile/Achievements.h"
#include "range/display/RangeDisplay.h"
#include "screens/InterfaceMeasures.h"
#include "screens/controls/NewIcons.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/ScreenLists.h"
#include "store/DeliveryPopups.h"
#include "store/PurchasePopups.h"
#include "upgrades/PurchaseDecision.h"

namespace {

constexpr int NewWeapon = 1;  // kind of badge
constexpr Vector3 BadgePlace{0, 0, -0.13f};

Row<Weapon> WeaponOf(const Control& row) {
  // Null for the mode entry, which is given no data. That is how the other methods tell it from a
  // weapon.
  return row.data.TryAs<Row<StoreItem>>().value_or(nullptr).As<Weapon>();
}

bool IsNew(const Weapon& weapon) {
  return ScreenLists::ArrayContains(ScreenLists::NEWPACKWEAPONS, weapon.productID);
}

bool IsOnItsWay(Row<Weapon> weapon) { return TimegateController::present->IsWaitingFor(weapon); }

Ref<SceneObject> AddBadge(std::string_view name, const Ref<Control>& row, Vector3 place = BadgePlace) {
  const auto badge = Instantiate(Resources::LoadTemplate(fmt::format("UI-Prefabs/{}", name)), row->object);
  // Without a badge null is returned, so a caller that goes on to use the badge has to check it.
  if (badge) badge->SetLocalPosition(place);
  return badge;
}

void AddNewRibbon(const Ref<Control>& row) {
  if (const auto badge = AddBadge("NewAddition", row))
    badge->Get<NewIconHandler>()->PositionElement(NewWeapon);
}

// Until it stands above the countdown.
void ShrinkPicture(const SceneObject& row) {
  const auto picture = row.Find("Picture");
  picture->SetLocalPosition(picture->LocalPosition() + Up * 0.07f);
  picture->SetLocalScale(One * 0.7f);
}

void ShowPrice(const SceneObject& overlay, std::string_view kind, int price, CurrencyType currency) {
  overlay.Find(fmt::format("{}_icon", kind))->SetActive(price >= 1);
  // For the kind "cash" the path is "cash_icon/cash_price", so the template's parts must keep to
  // this pattern.
  const auto text = overlay.Find(fmt::format("{0}_icon/{0}_price", kind))->Get<SpriteText>();
  PriceTag::Write(text, price, currency);
}

void ShowPrices(const SceneObject& overlay, const Weapon& weapon) {
  const auto plane = overlay.Find("plane_Icon"), cash = overlay.Find("cash_icon"),
             coins = overlay.Find("coin_icon");
  plane->SetLocalPosition({-0.1616745f, -0.2176783f, -0.02617915f});
  plane->SetActive(Purchases::ComesLater(weapon));
  ShowPrice(overlay, "cash", weapon.priceOfItem, CurrencyType::PrizeMoney);
  ShowPrice(overlay, "coin", weapon.coinPriceOfItem, CurrencyType::Coins);
  // An icon that stands alone is moved: a weapon with 0 in cash and 40 coins shows only the coin
  // icon, at x 0.02. With a cash price alone, the cash icon goes to x 0.08.
  if (weapon.priceOfItem < 1) coins->SetLocalPosition(WithX(coins->LocalPosition(), 0.02f));
  if (weapon.coinPriceOfItem < 1) cash->SetLocalPosition(WithX(cash->LocalPosition(), 0.08f));
}

}  // namespace

// ---- Which weapons, and in which order

Array<Row<Weapon>> WeaponList::GetOrderedWeaponList() const {
  using Group = Array<Row<Weapon>>;
  Group sale = Group::Empty(), fresh = Group::Empty(), others = Group::Empty(), owned = Group::Empty(),
        delivered = Group::Empty();
  // The first group that applies takes the weapon, so none is listed twice. Owned comes before on
  // its way, and new before on sale: a new weapon at a reduced price is found among the new ones
  // only. Restricted weapons are dropped, but not if they are owned or on their way.
  for (const Row<Weapon>& weapon : WeaponTables::AVAILABLEWEAPONS) {
    if (weapon == ActiveEquipment::ACTIVEWEAPON) continue;
    if (weapon->itemPurchased) {
      owned.Append(weapon);
    } else if (IsOnItsWay(weapon)) {
      delivered.Append(weapon);
    } else if (OfferManager::IsRestricted(weapon)) {
      DebugLog("{}, PLATFORM RESTRICTED", weapon->nameOfItem);
    } else {
      (IsNew(*weapon) ? fresh : weapon->onSale ? sale : others).Append(weapon);
    }
  }
  Group ordered = Group::Empty();
  const auto append = [&](const Group& group) {
    for (const Row<Weapon>& weapon : group) ordered.Append(weapon);
  };
  // The loop above left out the weapon in use. It heads the list of the player's own weapons and
  // is missing while weapons for sale are shown.
  if (!allowGunPurchase && ActiveEquipment::ACTIVEWEAPON) ordered.Append(ActiveEquipment::ACTIVEWEAPON);
  // Each group is sorted by itself, so that prices never mix the groups: all on sale come first,
  // then the new ones, then the others.
  for (const Group& group : {sale, fresh, others}) append(SortedByPrice(group, CurrencyType::Coins));
  // Within a pack the order of AVAILABLEWEAPONS is kept. Owned weapons of a pack that is not named
  // here would get no row, so a new pack has to be added.
  for (const WeaponPack pack : {WeaponPack::Swat, WeaponPack::Allied, WeaponPack::Standard}) {
    for (const Row<Weapon>& weapon : owned) {
      if (weapon->weaponPack == pack) ordered.Append(weapon);
    }
  }
  append(SortedByPrice(delivered, CurrencyType::Coins));
  return ordered;
}

bool WeaponList::TestForNewUnownedPurchases() {
  return std::ranges::any_of(ScreenLists::NEWPACKWEAPONS, [](int productID) {
    const auto weapon = ProductTable::FindProduct(productID).As<Weapon>();
    // A product that is unknown or is no weapon gives null and doesn't count.
    return weapon && !weapon->itemPurchased;
  });
}

// ---- Rows

Routine WeaponList::CreateGunList() {
  scrollList->Clear();
  const bool areSold = Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  if (areSold) AddModeEntry();
  // The index of the first weapon: 1 after the mode entry, 0 when there is none. The selection
  // thus begins with a weapon and not with the entry.
  const int selected = scrollList->Count();
  for (const Row<Weapon>& weapon : GetOrderedWeaponList()) {
    // Until the tutorial has ended only owned weapons are listed. After it, those on their way are
    // shown in both modes, and the others for sale only on demand.
    const bool isOffered = areSold && (allowGunPurchase || IsOnItsWay(weapon));
    if (weapon->itemPurchased || isOffered) AddWeapon(weapon);
  }
  selectedItem = selected < scrollList->Count() ? scrollList->Row(selected) : nullptr;
  if (selectedItem) InitOverlay(selectedItem, true);
  // InitOverlay has just written the selected row's ratings. These take their place, so the panel
  // begins with the weapon in use.
  if (ActiveEquipment::ACTIVEWEAPON) statsManager->UpdateStatsDisplay(ActiveEquipment::ACTIVEWEAPON);
  co_await NextFrame();
  SetListToScreenWidth();
  // The list is built again at each change of mode, but the panels come in only the first time.
  if (!std::exchange(myGunsUITransitionComplete, true)) BringInPanels();
}

void WeaponList::AddModeEntry() {
  const auto entry = scrollList->AddCopy(Resources::LoadTemplate("Icons/GunRibbon/GunIcon-EmptySlot"),
                                         allowGunPurchase ? "HIDE GUNS" : "BUY GUNS");
  if (!entry) return;
  // The badge draws attention to the weapons behind the entry, so it isn't needed once they are
  // listed.
  if (!allowGunPurchase && TestForNewUnownedPurchases()) AddNewRibbon(entry);
  entry->changed.Add({this, &WeaponList::ItemChosen});
  InitOverlay(entry, false);
}

void WeaponList::AddWeapon(Row<Weapon> weapon) {
  const auto icon =
      Resources::LoadTemplate(fmt::format("Icons/GunRibbon/GunIcon-{}", weapon->shortNameOfItem));
  if (!icon) return;
  const auto row = scrollList->AddCopy(icon, weapon->nameOfItem);
  // Stored as a StoreItem because WeaponOf asks for that type. It has to be set before
  // InitOverlay, which would otherwise label the row as the mode entry.
  row->data = Row<StoreItem>(weapon);
  InitOverlay(row, false);
  weapon->itemPurchased ? ShowArrival(row, weapon) : AddMarks(row, weapon);
  row->changed.Add({this, &WeaponList::ItemChosen});
}

void WeaponList::AddMarks(const Ref<Control>& row, Row<Weapon> weapon) {
  if (IsOnItsWay(weapon)) {
    Log::Info("unpurchased Item is timegated {}", weapon->shortNameOfItem);
    Log::Info("I am waiting to be unlocked! {}", weapon->productID);
    TimerController::PutOn(row->object, BadgePlace, weapon, TimerController::Place::Weapon);
    ShrinkPicture(*row->object);
  }
  if (IsNew(*weapon)) AddNewRibbon(row);
  if (weapon->onSale) AddBadge("OnSaleBadge", row, {0.1724311f, -0.227562f, -0.02617902f});
}

void WeaponList::ShowArrival(const Ref<Control>& row, Row<Weapon> weapon) {
  if (!TimegateController::present->TakeNews(weapon)) return;
  if (const auto notice = AddBadge("NewdeliveryOverlay", row)) {
    notice->Get<NewIconController>()->ToggleButtonState(1);
  }
}

void WeaponList::InitOverlay(Ref<Control> row, bool itemSelected) {
  const auto purchase = row->object->Find("Purchase_Overlay"),
             selection = row->object->Find("Selected_Overlay");
  // Rows without this overlay have nothing to fill in.
  if (!purchase) return;
  const auto equip = selection->Find("EquipText")->Get<SpriteText>(),
             nextTap = selection->Find("NextTap")->Get<SpriteText>();
  purchase->SetActive(false);
  selection->SetActive(itemSelected);
  equip->SetText("");
  const Row<Weapon> weapon = WeaponOf(*row);
  if (!weapon) return nextTap->SetText(allowGunPurchase ? "TAP TO HIDE THEM" : "TAP TO SHOW THEM");
  row->SetText(weapon->nameOfItem);
  // A weapon on its way has already been asked for, so it shows no price and no call to buy.
  if (!weapon->itemPurchased && !IsOnItsWay(weapon)) {
    purchase->SetActive(true);
    ShowPrices(*purchase, *weapon);
    nextTap->SetText("TAP TO BUY");
  }
  // Only a selected row may write to the ratings panel. Rows that are being added or deselected
  // would overwrite what it shows.
  if (!itemSelected) return;
  statsManager->UpdateStatsDisplay(weapon);
  if (weapon->itemPurchased && weapon != ActiveEquipment::ACTIVEWEAPON) equip->SetText("TAP TO EQUIP");
}

// ---- Taps

void WeaponList::ItemChosen(Ref<Control> row) {
  if (row != selectedItem) return HandleActiveSelection(row);
  const Row<Weapon> weapon = WeaponOf(*row);
  if (!weapon) {
    // The rows are made anew, and the entry gets the opposite label with them.
    allowGunPurchase = !allowGunPurchase;
    Start(CreateGunList());
  } else if (weapon->itemPurchased) {
    Menu<SimulatorLaunch>()->OpenGun(weapon);
    Menu<SimulatorMenus>()->ToggleWeaponRibbon(true);
  } else if (IsOnItsWay(weapon)) {
    Menu<DeliveryPopups>()->BringInTimeGate(weapon, true);
  } else {
    BringInPurchase(row);
  }
}

void WeaponList::HandleActiveSelection(Ref<Control> row) {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  SelectQuietly(row);
}

void WeaponList::SelectQuietly(Ref<Control> row) {
  // The old row is reset first, so that at no time two rows look selected.
  if (selectedItem) InitOverlay(selectedItem, false);
  selectedItem = row;
  InitOverlay(row, true);
}

// ---- Buying

void WeaponList::BringInPurchase(Ref<Control> row) {
  if (purchaseActive) Menu<PurchaseDecision>()->DismissAttachPurch();
  purchaseActive = true;
  // The row must carry an item, as there is no check here. ItemChosen comes this way only after it
  // has found a weapon in the data.
  activePurchase = *row->data.TryAs<Row<StoreItem>>();
  const auto popups = Menu<PurchasePopups>();
  popups->ShowSimGunPurchase(activePurchase);
  popups->weaponSimCashBtn->data = popups->weaponSimCoinBtn->data = activePurchase;
  popups->weaponSimCashBtn->changed.Set({this, &WeaponList::BuyWithCash});
  popups->weaponSimCoinBtn->changed.Set({this, &WeaponList::BuyWithCoins});
}

void WeaponList::CheckIndicator() {
  const auto indicator = Menu<RangeDisplay>()->superIndicator;
  // Remembered so that PurchaseClose turns the indicator on again only if it was on before.
  // Without an indicator this is false, and PurchaseClose doesn't touch it.
  isIndicatorOn = indicator && indicator->IsEnabled();
  if (isIndicatorOn) indicator->SetEnabled(false);
}

void WeaponList::Buy(Ref<Control> button, CurrencyType currency) {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  CheckIndicator();
  // The purchase is begun with its currency before it is requested below, the same order as in
  // StoreController::ConfirmItem.
  Purchases::Begin(activePurchase, currency);
  Menu<PurchasePopups>()->HideSimGunPurchase();
  button->data = activePurchase;
  Menu<PurchasePopups>()->ItemPurchaseRequested(button);
}

Routine WeaponList::PurchaseClose() {
  if (!purchaseActive) co_return;
  // Comes before the question whether anything was bought, so the indicator returns after a
  // refusal too.
  if (std::exchange(isIndicatorOn, false)) Menu<RangeDisplay>()->superIndicator->SetEnabled(true);
  const auto weapon = activePurchase.As<Weapon>();
  // Unless the weapon is now owned, the rows are still right and stay as they are.
  if (!weapon || !weapon->itemPurchased) co_return;
  scrollList->Clear();
  // Cleared before the first wait, so that a second call during it ends at once.
  purchaseActive = false;
  co_await NextFrame();
  if (loadAfterPurchase) {
    Menu<SimulatorLaunch>()->OpenGun(weapon);
    Menu<Ribbons>()->DestroyRibbon();
  } else {
    Start(CreateGunList());
  }
  Achievements::ValidateAll();
  co_await NextFrame();
  ScrollToPurchase();
}

// ---- What is in sight

int WeaponList::IndexOf(Row<StoreItem> item) const {
  // A null item must match nothing. Without that test it would equal the mode entry, whose weapon
  // is null as well.
  const auto rows = scrollList->Rows();
  const auto found = std::ranges::find_if(
      rows, [&](const Ref<Control>& row) { return item && WeaponOf(*row) == item.As<Weapon>(); });
  return found == rows.end() ? -1 : static_cast<int>(found - rows.begin());
}

void WeaponList::ScrollToPurchase() {
  constexpr int InSight = 3;
  const int index = IndexOf(activePurchase);
  if (index < 0) return;
  SelectQuietly(scrollList->Row(index));
  // Rows 0 to 3 are left where they are, and scrolling begins with index 4.
  if (index > InSight) scrollList->ScrollTo(index, 0.5f);
}

void WeaponList::ScrollToActive(int minCount) {
  // With the mode entry selected the weapon is null, IndexOf gives -1, and nothing scrolls.
  const int index = selectedItem ? IndexOf(WeaponOf(*selectedItem)) : -1;
  if (index < 0) return;
  if (scrollList->Row(index) != selectedItem) HandleActiveSelection(scrollList->Row(index));
  // With 10 rows and a minCount of 3, last is 6. Index 8 lies beyond it and scrolls to 6 only,
  // index 5 scrolls to 5, and index 2 stays. With 3 rows last is -1, which is raised to 0.
  const int last = scrollList->Count() - 1 - minCount;
  if (last < index) {
    scrollList->ScrollTo(std::max(last, 0));
  } else if (minCount < index) {
    scrollList->ScrollTo(index);
  }
}

void WeaponList::SetListToScreenWidth() {
  scrollList->SetVisibleWidth(2 * Menu<InterfaceMeasures>()->uiScreenRightGUISpace);
  scrollList->Arrange();
}

// ---- Beside the list

void WeaponList::ShowRatings() {
  // Without the panel statsManager is not set here.
  if (const auto panel = Find("USP_StatsPanelRight")) statsManager = panel->Add<StatsManager>();
}

void WeaponList::BringInPanels() {
  for (const char* const name : {"USP_ScreenBottomAlign", "USP_StatsPanelRight"}) {
    if (const auto panel = Find(name)) panel->Get<Panel>()->BringIn();
  }
}

// ShowRatings added the manager to the panel's object and not to the list's own, so it is taken
// away here together with the list.
void WeaponList::Destroyed() { Destroy(statsManager); }
