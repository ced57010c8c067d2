/*
 * Shows a delivery from the order to the arrival. BringInTimeGate opens the waiting popup and
 * stores its item in activeTimegatePurchase, which the coin unlock reads back, so it has to run
 * first. BringInGateUnlock announces an arrival once the player is free to see it, and holds
 * hasQued until that popup is closed. Both popups share one picture, and changes reach the shop
 * and workshop lists through UpdateTimeGateList or UpdateShops.
 */
#include "store/DeliveryPopups.h"

#include "catalogue/ItemNames.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "economy/Purchases.h"
#include "economy/ShopNews.h"
#include "economy/TimegateController.h"
#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/ShowcaseLaunch.h"
#include "profile/Player.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Funds.h"
#include "screens/popups/Popups.h"
#include "state/GameFlow.h"
#include "store/DealerScreen.h"
#include "store/PurchasePopups.h"
#include "store/ScrollListController.h"
#include "store/StoreWindow.h"
#include "store/dealer/DealerManager.h"
#include "upgrades/CategoryRibbon.h"
#include "upgrades/ItemIcon.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/UpgradePurchases.h"
#include "upgrades/WorkshopOrders.h"

namespace {

Ref<TimegateController> Queue() { return TimegateController::present; }

// In the workshop somebody else had the word.
void ReturnSpeaker() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) Menu<DialoguePopups>()->LoadDialogueImage("mechanic");
}

}  // namespace

void DeliveryPopups::ShowPicture(const Row<StoreItem>& item, const Row<Weapon>& weapon,
                                 const Ref<SceneObject>& popup) {
  constexpr float Scale = 0.8f;
  // Whichever popup was filled last owns the picture, so the old one goes before a new one is
  // made.
  Destroy(picture_);
  const auto place = popup->Find("Picture");
  if (!item.As<Weapon>()) {
    picture_ = ItemIcon::Show(item, place, Scale, weapon);
    return;
  }
  // Weapons have a template of their own, found by short name: "Colt" would load
  // "LoanedWeapon-Colt". Other items are drawn by ItemIcon, which also gets the weapon.
  const std::string path = "Icons/MapView/LoanedWeaponIcons/LoanedWeapon-" + item->shortNameOfItem;
  picture_ = Instantiate(Resources::LoadTemplate(path), place);
  picture_->SetLocalScale(One * Scale);
}

// ---- On its way

void DeliveryPopups::BringInTimeGate(Row<StoreItem> item, bool showTimer) {
  constexpr Vector3 TimerPlace{0.5f, -0.1626539f, -0.14f};
  Start(Menu<DialoguePopups>()->LoadDialogueImage("pilot", 0.1f));
  // GenericUnlockTimeGate and UnlockTimeGateCoins take no item and work on this one.
  Menu<ShopNews>()->activeTimegatePurchase = item;
  // Had at once, it goes onto the weapon that is being modified.
  if (const auto workshop = FindFirst<ItemPurchase>()) workshop->activePurchaseItem = item;
  orderedItem->SetText(item->nameOfItem);
  ShowPicture(item, ActiveEquipment::ACTIVEWEAPON, timegatePopup->object);
  PriceTag::Write(timegateCost, Queue()->CalculateCoinCost(item), CurrencyType::Coins, timegateNowBtn);
  // Removed even when no new timer is wanted, or a popup reopened without a countdown would still
  // show the last item's.
  Destroy(popUpTimer_);
  if (showTimer) {
    const auto timer =
        TimerController::PutOn(timegatePopup->object, TimerPlace, item, TimerController::Place::Popup);
    if (timer) popUpTimer_ = timer->object;
  }
  Menu<Popups>()->HandlePopUp(PanelType::TimeGate, true);
}

// Unlocks nothing: it brings the popup back for the remembered item, without a countdown.
void DeliveryPopups::GenericUnlockTimeGate() {
  BringInTimeGate(Menu<ShopNews>()->activeTimegatePurchase, false);
}

// Closes the popup without refreshing any list. UnlockTimeGateCoins relies on that, as it
// refreshes last and with a flag of its own.
void DeliveryPopups::LeaveTimeGate() {
  Menu<Popups>()->HandlePopUp(PanelType::TimeGate, false);
  Destroy(popUpTimer_);
  ReturnSpeaker();
}

void DeliveryPopups::CloseTimeGate() {
  LeaveTimeGate();
  UpdateTimeGateList(false);
}

void DeliveryPopups::UnlockTimeGateCoins() {
  const Row<StoreItem> item = Menu<ShopNews>()->activeTimegatePurchase;
  if (!Queue()->IsWaitingFor(item)) return CloseTimeGate();  // it has come meanwhile
  // Worked out afresh, so the charge follows the queue at the moment of the tap and not the label
  // written when the popup opened.
  const int price = Queue()->CalculateCoinCost(item);
  // With too few coins nothing is charged or released, and this method leaves the popup open.
  if (!Funds::Suffice(price, CurrencyType::Coins)) return UpdateTimeGateList(false);
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Purchases::Begin(item, CurrencyType::Coins);
  // With 12 coins and a price of 5, 7 remain before the item is released.
  Player::CoinsOwned() -= price;
  Queue()->ForceProductUnlock(item);
  LeaveTimeGate();
  Menu<TabBar>()->UpdateTabBar();
  // In the dealer's shop this is left out; there the call below reaches the manager through
  // DeliveryChanged.
  if (GameFlow::CURRENTGAMEMODE != GameMode::Dealer) Menu<PurchasePopups>()->PurchaseConfirmationClose();
  // Only a weapon is reported as delivered; an attachment, for instance, passes false.
  UpdateTimeGateList(item->typeOfItem == TypeOfItem::Weapon);
}

void DeliveryPopups::RemoveAllLocks() {
  for (const auto& timer : FindAll<TimerController>()) Destroy(timer->object);
}

void DeliveryPopups::UpdateShops(bool didDeliver) {
  Menu<StoreWindow>()->RevealStoreWindow();
  if (const auto shop = Menu<DealerScreen>()->dealerManager) shop->DeliveryChanged(didDeliver);
}

void DeliveryPopups::UpdateTimeGateList(bool didDeliver) {
  UpdateShops(didDeliver);
  // Comes before the workshop lists are rebuilt below, so they are drawn after arrived parts have
  // been dealt with.
  WorkshopOrders::FitArrived();
  // An open dealer was already told by UpdateShops. Otherwise the first match of upgrade mode,
  // category ribbon and gun list is refreshed, and the rest are skipped.
  if (Menu<DealerScreen>()->dealerManager) return;
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) {
    Menu<UpgradePurchases>()->SimpleUpgradePurchaseClose();  // which also shows that something is on its way
  } else if (const auto workshop = FindFirst<CategoryRibbon>()) {
    workshop->LoadCategory();
  } else if (const auto ribbon = Find("GunScrollPrefab(Clone)")) {
    const auto list = ribbon->Get<ScrollListController>();
    list->Start(list->CreateGunList());
  }
}

// ---- Arrived

void DeliveryPopups::BringInGateUnlock(Row<StoreItem> item, Row<Weapon> weapon) {
  // Set here and not in Announce, which may wait for many frames. SaleDisplay::ShowArrival has to
  // see at once that the announcement is taken.
  hasQued = true;
  Start(Announce(item, weapon));
}

Routine DeliveryPopups::Announce(Row<StoreItem> item, Row<Weapon> weapon) {
  // Lets at least one frame pass, then holds back until the player is in the menus and no other
  // popup is up.
  co_await NextFrame();
  while (!TimegateController::IsPlayerInMenus() || !Menu<Popups>()->IsFree()) co_await NextFrame();
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  if (showcase && GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) showcase->ReturnToPreviousMode();
  // weapon is read even when the item is a weapon itself, so it must not be null. An attachment
  // for "Ranger" gives "UNLOCKED FOR: RANGER" on the second label.
  arrivedItem->SetText(ItemNames::On(*weapon, *item));
  arrivedFor->SetText(item->typeOfItem == TypeOfItem::Weapon
                          ? "ENJOY YOUR NEW WEAPON!"
                          : "UNLOCKED FOR: " + ToUpper(weapon->nameOfItem));
  ShowPicture(item, weapon, timegateUnlockPopup->object);
  timegateUnlockPopup->object->SetActive(true);
  timegateUnlockPopup->BringIn();
  timegateAnimatingBackground->BringIn();
}

void DeliveryPopups::CloseGateUnlock() {
  timegateUnlockPopup->Dismiss();
  timegateAnimatingBackground->Dismiss();
  // Lets the next arrival waiting in SaleDisplay::ShowArrival go ahead.
  hasQued = false;
  Menu<ScreenRequests>()->ShowNewDelivery();
  UpdateShops(false);  // lists have counted down to it
}

OPERATIONS(DeliveryPopups, CloseTimeGate, CloseGateUnlock, UnlockTimeGateCoins, GenericUnlockTimeGate,
           RemoveAllLocks)
