// What the dealer asks for the weapon in focus: the strip below it with its prices, the question before it is
// bought, and the gift that waits for a player.
#pragma once

#include <string>

#include "catalogue/Weapon.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

// Parts under Screens make up the strip, those under PopUps the question. Each is found by its
// path, so renaming an object in the scene means changing the path here. The prices belong to the
// object, the gift to the class.
class DealerOffer : public virtual MenuDriver {
  // Static, so that a gift can be offered or withdrawn without a DealerOffer at hand.
  static inline Row<Weapon> gift_;

 public:
  // Holds both ways to pay, the text between them and the sign for what isn't sold. Switching it
  // off takes them all away, but not the gift.
  Bound<SceneObject> dealerButtonPanel{Screens,
                                       "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup"};
  Bound<SceneObject> dealerCashRoot{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash"};
  Bound<SceneObject> dealerCoinRoot{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCoin"};
  // Shown only while cash and coins are both on offer.
  Bound<SceneObject> dealerOrText{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_OrText"};
  Bound<SpriteText> dealerCashCost{
      Screens,
      "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash/DEALER_MoneyCost"};
  Bound<SpriteText> dealerCoinsCost{
      Screens,
      "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCoin/DEALER_CoinsCost"};
  // Lies under the cash root and marks a weapon that is delivered later.
  Bound<SceneObject> dealerPlane{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash/dealer_plane"};
  Bound<SceneObject> dealerNotForSale{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_NotForSale"};
  // Outside dealerButtonPanel, so it has to be switched on its own.
  Bound<SceneObject> dealerGiftRoot{Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_BuyGift"};
  // Takes the place of the prices when there is nothing to buy, and then equips the weapon.
  Bound<Button> dealerPurchBtn{Screens, "DealerUI/DEALER_BottomPanel/BtnStandBuy/DEALER_PURCH_BTN"};
  // Replaces both the prices and the equip button.
  Bound<Button> dealerPurchDelivery{Screens, "DealerUI/DEALER_BottomPanel/DEALER_DELIVER_BTN"};
  Bound<Button> dealerSaleStamp{Screens, "DealerUI/DEALER_BottomPanel/DEALER_ONSALE"};

  Bound<TwoStatePanel> dealerPurchaseBackground{PopUps, "DealerPurchaseConfirmation/BackgroundAnimator_DPC"};
  // Whether its object is active also tells DealerPurchaseCashButton if the question was asked.
  Bound<TwoStatePanel> dealerPurchPopup{PopUps, "DealerPurchaseConfirmation"};
  Bound<SpriteText> dealerWeaponNamePopupA{
      PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchGunNameLabel"};
  // Belongs to the question, but is written together with the strip's prices.
  Bound<SpriteText> dealerGunDescription{PopUps,
                                         "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_Pur2Label"};
  // Its data is the weapon in focus, set by DealerUpdatePurchaseData, and the button itself is
  // what the shop receives.
  Bound<Button> dealerPurchCashBtn{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnA"};
  Bound<Button> dealerPurchCoinsBtn{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnB"};
  Bound<SpriteText> dealerPurchCash{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_CashCost"};
  Bound<SpriteText> dealerPurchCoins{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_CoinsCost"};
  Bound<SceneObject> dealerCashIcon{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/Button_NotesIcon"};
  Bound<SceneObject> dealerCoinIcon{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/Button_CoinsIcon"};

  // A view of gift_ that others can read but not set. It follows each change and is null when no
  // gift waits.
  static inline const Row<Weapon>& FREEWEAPON = gift_;  // waits for the player
  // Replaces a gift that is still waiting.
  static void OfferGift(Row<Weapon> weapon) { gift_ = weapon; }
  static void WithdrawGift() { gift_ = nullptr; }

  // The strip.
  void DealerUpdatePurchasePrice(int cash, int coins, const std::string& description);
  void DealerUpdatePurchaseData(Row<Weapon> weapon);
  void ShowSingleDealerPurchaseOption(CurrencyType currency);
  void ResetDealerPurchaseOptions();
  void SetDealerPurchaseOptionsForTutorial(bool cashOnly);
  // Call it before ShowDealerDeliverButton, whose button it hides.
  void DealerUpdatePurchEquipButton(bool isPurchase, bool isEquipped);
  void ShowDealerDeliverButton(Row<StoreItem> item);
  void ShowDealerSaleStamp(bool isShown) { dealerSaleStamp->Hide(!isShown); }
  void DealerEquip();

  // The question.
  void DealerPurchaseCashButton();
  void DealerPurchaseCoinsButton() { DealerPurchase(false); }
  void DealerPurchaseCash();
  void DealerPurchaseCoins();
  void DealerCancelReset();

  // The gift.
  void DealerGiftWeapon();
  void DealerGiftButton();

  HAS_OPERATIONS(DealerOffer)

 private:
  // Asks the question for one currency, and leaves it closed while the shop is turning or when
  // funds are short.
  void DealerPurchase(bool forCash);
  Routine DealerHighThing();

  // If neither is above 0, the weapon is a gift or not for sale.
  int cash_ = 0, coins_ = 0;  // what the weapon in focus costs
};
