/*
 * Opens the purchase popup for one item, fills in its name, prices and prompt, and shows only the
 * currencies that the item has a price in. Dismissing plays the background out and closes the same
 * panel. Neither step charges the player.
 */
#include "upgrades/PurchaseDecision.h"

#include "catalogue/StoreItem.h"
#include "engine/object/Operations.h"
#include "screens/controls/PriceTag.h"
#include "screens/popups/Popups.h"

// What can be paid in one way only is offered in the middle.
void PurchaseDecision::ShowPurchaseDecision(Row<StoreItem> item) {
  constexpr float ToMiddle = 0.4f;
  // A price of 0 means that this currency is not offered. With 500 in cash and 0 coins, the cash
  // group moves to x 0.4, the coin group and the "or" label are hidden, and the prompt names cash
  // alone.
  const bool forCash = item->priceOfItem > 0, forCoins = item->coinPriceOfItem > 0;
  Start(Menu<Popups>()->HandlePopUp(PanelType::AttachPurchase, true, item));
  attachmentPurchaseBackground->BringIn();
  attachPurchName->SetText(item->nameOfItem);
  PriceTag::Write(attachPurchCash, item->priceOfItem, CurrencyType::PrizeMoney, attachPurchCashBtn);
  PriceTag::Write(attachPurchCoins, item->coinPriceOfItem, CurrencyType::Coins);
  for (const auto& rating : {Ref(attachPurchTopSlider), Ref(attachPurchBottomSlider)}) {
    rating->object->SetActive(item->typeOfItem != TypeOfItem::Camouflage);  // it changes none
  }
  APC_CashGroup->SetActive(forCash);
  APC_CoinGroup->SetActive(forCoins);
  APC_CashGroup->SetLocalPosition({forCoins ? 0 : ToMiddle, 0, 0});
  APC_CoinGroup->SetLocalPosition({forCash ? 0 : -ToMiddle, 0, 0});
  APC_orLabel->SetActive(forCash && forCoins);
  APC_promptText->SetText(!forCash    ? "Purchase with Coins."
                          : !forCoins ? "Purchase with Cash."
                                      : "Purchase with Cash or Coins.");
}

void PurchaseDecision::DismissAttachPurch() {
  attachmentPurchaseBackground->Dismiss();
  Menu<Popups>()->HandlePopUp(PanelType::AttachPurchase, false);
}

OPERATIONS(PurchaseDecision, DismissAttachPurch)
