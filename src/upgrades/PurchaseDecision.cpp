#include "upgrades/PurchaseDecision.h"

#include "catalogue/StoreItem.h"
#include "engine/object/Operations.h"
#include "screens/controls/PayButton.h"
#include "screens/popups/Popups.h"

// What can be paid in one way only is offered in the middle.
void PurchaseDecision::ShowPurchaseDecision(Row<StoreItem> item) {
  constexpr float ToMiddle = 0.4f;
  const bool forCash = item->priceOfItem > 0, forCoins = item->coinPriceOfItem > 0;
  Start(Menu<Popups>()->HandlePopUp(PanelType::AttachPurchase, true, item));
  attachmentPurchaseBackground->BringIn();
  attachPurchName->SetText(item->nameOfItem);
  PayButton::OfferForCash(attachPurchCashBtn, attachPurchCash, item->priceOfItem);
  PayButton::OfferForCoins(attachPurchCoinsBtn, attachPurchCoins, item->coinPriceOfItem);
  attachPurchTopSlider->object->SetActive(item->typeOfItem !=
                                          TypeOfItem::Camouflage);  // it changes no rating
  attachPurchBottomSlider->object->SetActive(false);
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
