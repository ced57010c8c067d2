/*
 * Asks before a purchase and deals with the outcome. Both buy buttons go through
 * OfferShownUpgrade, which begins the purchase and opens the question, whose own button leads on
 * to ItemSale. SimpleUpgradePurchaseClose then compares ownership with what the display had noted,
 * puts the item on order for the weapon and tells the lessons.
 */
#include "upgrades/UpgradePurchases.h"

#include "device/AudioHandler.h"
#include "economy/ItemOwnership.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/object/Operations.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "screens/popups/Funds.h"
#include "screens/popups/Popups.h"
#include "state/TutorialFlags.h"
#include "upgrades/ItemSale.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeLessons.h"
#include "upgrades/WorkshopOrders.h"

// ---- The question

void UpgradePurchases::buyWithCashSU() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  OfferShownUpgrade(CurrencyType::PrizeMoney);
  // The offer can end without a question, when nothing is shown, the item is owned or the funds
  // fall short. The tutorial may only move on if the popup really is open.
  if (!popup_SU->object->IsActive() || !UpgradeLessons::IsBuyingTaught()) return;
  UIFocusOverlay::EndPresent();
  const auto lessons = Menu<UpgradeLessons>();
  lessons->Start(lessons->BCPostSpark());
}

void UpgradePurchases::buyWithCoinsSU() { OfferShownUpgrade(CurrencyType::Coins); }

void UpgradePurchases::OfferShownUpgrade(CurrencyType currency) {
  const Row<StoreItem> item = Menu<SimpleUpgradesScreen>()->ShownUpgrade();
  if (!item || ItemOwnership::CheckOwnership(item)) return;
  // Begin gets the currency before the question is built, since the popup chooses its price and
  // button by the item's transactionCurrency.
  Purchases::Begin(item, currency);
  SimTrainingBuyWithCoins(item);
}

void UpgradePurchases::SimTrainingBuyWithCoins(Row<StoreItem> storeItem) {
  if (!Funds::Suffice(storeItem)) return;
  UpdateSimpleUpgradePopUp(storeItem);
  Menu<Popups>()->HandlePopUp(PanelType::SimpleUpgrade, true);
  simpleupgradesBackground->BringIn();
}

void UpgradePurchases::UpdateSimpleUpgradePopUp(Row<StoreItem> storeItem) {
  const bool forCash = storeItem->transactionCurrency == CurrencyType::PrizeMoney;
  SUPOP_name->SetText(storeItem->nameOfItem);
  SUPOP_priceCash->SetText(std::to_string(storeItem->priceOfItem));
  SUPOP_priceCoin->SetText(std::to_string(storeItem->coinPriceOfItem));
  SUPOP_priceCash->object->SetActive(forCash);
  SUPOP_priceCoin->object->SetActive(!forCash);
  SUPOP_bCash->object->SetActive(forCash);
  SUPOP_bCoin->object->SetActive(!forCash);
  // Both buttons get the item and the handler, including the one that was just hidden.
  for (const Ref<Button>& button : {Ref<Button>(SUPOP_bCash), Ref<Button>(SUPOP_bCoin)}) {
    button->data = storeItem;
    button->changed.Set({Menu<ItemSale>(), &ItemSale::ItemPurchaseRequested});
  }
}

void UpgradePurchases::CancelSimpleUpgradePurchase() {
  Menu<Popups>()->HandlePopUp(PanelType::SimpleUpgrade, false);
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  simpleupgradesBackground->Dismiss();
  if (!UpgradeLessons::IsBuyingTaught()) return;
  // The refusal is recorded before the tutorial starts again, so that it can be taken into account
  // there.
  TutorialFlags::SetPurchaseDeclined(true);
  Menu<TutorialLink>()->tutorialHandler->StartTutorial();
}

// ---- The answer

void UpgradePurchases::SimpleUpgradePurchaseClose() {
  const Row<StoreItem> item = Menu<SimpleUpgradesScreen>()->ShownUpgrade();
  if (!item) return;
  const auto display = Menu<UpgradeDisplay>();
  // Ownership alone isn't enough, as an item owned before the question would look like a purchase.
  // Not owned then and owned now makes it new.
  const bool isNew = ItemOwnership::CheckOwnership(item) && !display->WasUpgradeOwned();
  // An item on its way is ordered and repriced like a new one, yet the lessons get none for it
  // below. The order goes first, then the prices, and the display last, so that it shows the
  // result of both.
  if (isNew || TimegateController::present->IsWaitingFor(item)) {
    WorkshopOrders::PutOnWeapon(item);
    UpgradeLists::RecalculatePrices();
    display->updateSimpleUpgradesInformation();
  }
  Menu<UpgradeLessons>()->PurchaseClosed(isNew ? item : nullptr);
}

OPERATIONS(UpgradePurchases, buyWithCashSU, buyWithCoinsSU, CancelSimpleUpgradePurchase)
