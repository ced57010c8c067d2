// The workshop's question before a purchase, and what follows once it has been answered.
#pragma once

#include "catalogue/StoreItem.h"
#include "engine/object/Row.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class UpgradePurchases : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> simpleupgradesBackground{PopUps, "SUPurchaseConfirmation/BackgroundAnimator_SUPC"};
  Bound<TwoStatePanel> popup_SU{PopUps, "SUPurchaseConfirmation"};
  Bound<SpriteText> SUPOP_name{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchGunNameLabel"};
  Bound<Button> SUPOP_bCash{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchBtnA"};
  Bound<Button> SUPOP_bCoin{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchBtnB"};
  Bound<SpriteText> SUPOP_priceCash{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_CashCost"};
  Bound<SpriteText> SUPOP_priceCoin{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_CoinsCost"};

  // Of the item that the workshop shows.
  void buyWithCashSU();
  void buyWithCoinsSU();
  // Of any item, in the currency that it names.
  void SimTrainingBuyWithCoins(Row<StoreItem> storeItem);
  void CancelSimpleUpgradePurchase();

  void SimpleUpgradePurchaseClose();  // bought, on its way or neither

  HAS_OPERATIONS(UpgradePurchases)

 private:
  void OfferShownUpgrade(CurrencyType currency);
  void UpdateSimpleUpgradePopUp(Row<StoreItem> storeItem);
};
