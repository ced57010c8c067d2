// The questions before a purchase, and its confirmation.
#pragma once

#include "catalogue/AttributeUpgrade.h"
#include "engine/object/Row.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "upgrades/ItemSale.h"

// The popups are reached by path under PopUps, so these strings must follow the layout. Items are
// not kept in the class; they travel in the data of the buttons.
class PurchasePopups : public virtual ItemSale {
 public:
  Bound<TwoStatePanel> weaponPurchaseBackground{
      PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/BackgroundAnimator_SIMW"};
  Bound<TwoStatePanel> purchaseWeaponSimConfirmation{PopUps, "SimulatorWeaponConfirmation"};
  Bound<SpriteText> weaponSim_GunName{
      PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_PurchGunNameLabel"};
  Bound<SpriteText> weaponSim_Description{
      PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_Pur2Label"};
  Bound<SpriteText> weaponSim_CashCost{
      PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_PurchBtnA/SIMW_DPC_CashCost"};
  Bound<SpriteText> weaponSim_CoinCost{
      PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_PurchBtnB/SIMW_CoinsCost"};
  // ShowSimGunPurchase sets the visibility and x position of this button and the next on each
  // call, overriding their places in the layout.
  Bound<Button> weaponSimCashBtn{PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_PurchBtnA"};
  Bound<Button> weaponSimCoinBtn{PopUps, "SimulatorWeaponConfirmation/SIMW_ScreenBottomAlign/SIMW_PurchBtnB"};
  // AskToConfirm finds Text-Name, Text-Description, Text-Weapon, Text-Price and Button-Purchase
  // inside it by name, so these children must keep their names.
  Bound<TwoStatePanel> purchaseConfirmationPanel{PopUps, "PurchaseConfirmation"};
  Bound<TwoStatePanel> inviteFriendsBackground{PopUps, "InviteFriendPopup/BackgroundAnimator_IFP"};
  Bound<SpriteText> inviteFriendName{PopUps,
                                     "InviteFriendPopup/IFP_ImagePlacementHelper/InviteFriendsTextName"};
  Bound<TwoStatePanel> inviteFriendPanel{PopUps, "InviteFriendPopup"};

  // Buys without another question, provided that the button carries an item and the funds suffice.
  void ItemPurchaseRequested(Ref<Control> button) override;
  void BeginDialoguePurchase(Ref<Control> obj) { ItemPurchaseRequested(obj); }
  void PurchaseConfirmationClose();  // an offer has gone, whether it was taken or not

  // These leave it to the caller what their buttons do.
  void ShowSimGunPurchase(Row<StoreItem> storeItem);
  void HideSimGunPurchase();

  // Asks once more before the control's item is bought.
  void ShowPurchaseConfirmation(Ref<Control> button);
  void ShowAttributeUpgradeConfirmation(Row<AttributeUpgrade> upgrade, CurrencyType currency);
  // Called by the confirming button, whose data must still hold the item.
  void PurchaseConfirmed(Ref<Control> button);
  // Closes the question and registers nothing.
  void CancelPurchase();

  void InviteFriendCancel();

  HAS_OPERATIONS(PurchasePopups)

 private:
  // Chooses the popups by game mode; modes it does not list close none.
  void CloseOffers();
  // price is finished text, because the callers word it differently.
  void AskToConfirm(Row<StoreItem> item, const std::string& price);
};
