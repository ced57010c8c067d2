// Buying what the modification screen offers, and putting it on the weapon.
#pragma once

#include "upgrades/ModificationState.h"

class ItemPurchase : public virtual ModificationState {
 public:
  Row<StoreItem> activePurchaseItem;  // asked about last, until the player has it

  void BringInPurchase(Ref<Control> entry) { BringInPurchasePrompt(ItemOf(entry)); }
  void BringInPurchasePrompt(Row<StoreItem> item);

  Routine PurchaseClosed();  // a purchase's popup has gone, whatever the answer was

 private:
  void BuyWithCash(Ref<Control> button) { BeginPurchase(button, CurrencyType::PrizeMoney); }
  void BuyWithCoins(Ref<Control> button) { BeginPurchase(button, CurrencyType::Coins); }
  void BeginPurchase(const Ref<Control>& button, CurrencyType currency);
  void ShowChange(Row<StoreItem> item);
  void Receive(Row<StoreItem> item);
};
