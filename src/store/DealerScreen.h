// The weapon dealer's screen.
#pragma once

#include "engine/audio/SoundListener.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class DealerManager;

class DealerScreen : public virtual MenuDriver {
 public:
  Bound<SceneObject> dealerPlane{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash/dealer_plane"};
  Bound<SpriteText> dealerWeaponNameStrip{Screens, "DealerUI/DEALER_TopPanel/DEALER_GunName"};
  Bound<SpriteText> dealerCashCost{
      Screens,
      "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash/DEALER_MoneyCost"};
  Bound<SpriteText> dealerCoinsCost{
      Screens,
      "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCoin/DEALER_CoinsCost"};
  Bound<SpriteText> dealerWeaponNameType{Screens, "DealerUI/DEALER_TopPanel/DEALER_GunType"};
  Bound<SpriteText> dealerStatsDesc{
      Screens, "DealerUI/DEALER_TopPanel/StatLeftAligner/DUI_StatsPanelLeft/DEALER_GunDescription_Stats"};
  Bound<SceneObject> dealerAlliedLogo{Screens, "DealerUI/DEALER_TopPanel/Pack_Logos/DEALER_ALLIEDLOGO"};
  Bound<Button> dealerPurchBtn{Screens, "DealerUI/DEALER_BottomPanel/BtnStandBuy/DEALER_PURCH_BTN"};
  Bound<Button> dealerPurchDelivery{Screens, "DealerUI/DEALER_BottomPanel/DEALER_DELIVER_BTN"};
  Bound<Button> dealerPurchIcon{Screens, "DealerUI/DEALER_BottomPanel/BtnStandBuy/DEALER_PURCH_BTN_Icon_Buy"};
  Bound<SceneObject> dealerButtonPanel{Screens,
                                       "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup"};
  Bound<SceneObject> dealerCashRoot{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCash"};
  Bound<SceneObject> dealerCoinRoot{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_BuyCoin"};
  Bound<SceneObject> dealerOrText{
      Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_ButtonGroup/DEALER_OrText"};
  Bound<SceneObject> dealerGiftRoot{Screens, "DealerUI/DEALER_BottomPanel/BtnStandWpnInfo/DEALER_BuyGift"};
  Bound<Button> dealerSaleStamp{Screens, "DealerUI/DEALER_BottomPanel/DEALER_ONSALE"};
  Bound<Panel> dealerStatPanelLeft{Screens, "DealerUI/DEALER_TopPanel/StatLeftAligner/DUI_StatsPanelLeft"};
  Bound<SceneObject> dealerStatOpenArrow{
      Screens, "DealerUI/DEALER_TopPanel/BtnStandStats/Button_Stats/DUI_Arrow_Icon_Stats"};
  Bound<SpriteText> dealerTextObject{Screens,
                                     "DealerUI/DEALER_TopPanel/BtnStandStats/Button_Stats/DUI_HideText"};
  Bound<SceneObject> dealerNewButton{Screens, "DealerUI/DEALER_BottomPanel/DEALER_NEWITEM"};
  Bound<TwoStatePanel> dealerPurchaseBackground{PopUps, "DealerPurchaseConfirmation/BackgroundAnimator_DPC"};
  Bound<TwoStatePanel> dealerPurchPopup{PopUps, "DealerPurchaseConfirmation"};
  Bound<SceneObject> purchaseButtonGroup{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign"};
  Bound<SpriteText> dealerPurchCoins{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_CoinsCost"};
  Bound<SpriteText> dealerPurchCash{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_CashCost"};
  Bound<SpriteText> dealerGunDescription{PopUps,
                                         "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_Pur2Label"};
  Bound<Button> dealerPurchCoinsBtn{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnB"};
  Bound<Button> dealerPurchCashBtn{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnA"};
  Bound<SpriteText> dealerWeaponNamePopupA{
      PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchGunNameLabel"};
  Bound<SceneObject> dealerCashIcon{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/Button_NotesIcon"};
  Bound<SceneObject> dealerCoinIcon{PopUps, "DealerPurchaseConfirmation/ScreenBottomAlign/Button_CoinsIcon"};

  Ref<SoundListener> uiListener;  // the menus' ears
  Ref<DealerManager> dealerManager;
  bool stopSparkleDealerBit = false;

  void EnableUIListener(bool isOn);

  void LaunchDealer();
  void TutorialLoadDealerFirstWeapon();
  Routine ExitDealer();
  void ExitDealerFromDialogue();
  void DealerCancelReset();
  void DealerGiftWeapon();
  void HighlightFirstWeaponPurchaseButton();
  Routine ReHiPurchDealer();  // again, for a player who still learns

  HAS_OPERATIONS(DealerScreen)
};
