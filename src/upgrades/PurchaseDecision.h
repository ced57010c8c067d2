// Asks whether, and how, an item for the weapon in hand is to be paid. It leaves it to the caller what its
// buttons do.
#pragma once

#include "engine/object/Row.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "screens/controls/StatisticDiffer.h"
#include "state/MenuDriver.h"

struct StoreItem;

// Each bound member finds its control by a path below PopUps, so an object renamed or moved there
// needs its path changed here too. ShowPurchaseDecision fills in the texts and switches the
// groups; the members are public so that callers can reach the buttons, the bars and the place for
// the image.
class PurchaseDecision : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> attachmentPurchaseBackground{PopUps,
                                                    "AttachmentPurchaseConfirmation/BackgroundAnimator_APC"};
  Bound<TwoStatePanel> attachPurchPopup{PopUps, "AttachmentPurchaseConfirmation"};
  Bound<SpriteText> attachPurchCoins{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CoinGroup/APC_CoinsCost"};
  Bound<SpriteText> attachPurchCash{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CashGroup/APC_CashCost"};
  Bound<Button> attachPurchCoinsBtn{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CoinGroup/APC_PurchBtnB"};
  Bound<Button> attachPurchCashBtn{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CashGroup/APC_PurchBtnA"};
  Bound<SpriteText> attachPurchName{PopUps,
                                    "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_PurchGunNameLabel"};
  Bound<SceneObject> APC_orLabel{PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_OrLabel"};
  // ShowPurchaseDecision puts nothing here, so a picture of the item has to come from the caller.
  Bound<SceneObject> attachImagePlacement{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_ImageBkg/APC_ImagePlacementHelper"};
  // ShowPurchaseDecision only switches the two bars on or off; their values have to be set
  // elsewhere.
  Bound<StatisticDiffer> attachPurchTopSlider{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_SliderTop"};
  Bound<StatisticDiffer> attachPurchBottomSlider{
      PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_SliderBottom"};
  // Parent of the coin price and the coin button, so hiding it removes both together. The cash
  // group works the same way.
  Bound<SceneObject> APC_CoinGroup{PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CoinGroup"};
  Bound<SceneObject> APC_CashGroup{PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_CashGroup"};
  Bound<SpriteText> APC_promptText{PopUps, "AttachmentPurchaseConfirmation/ScreenBottomAlign/APC_Pur2Label"};

  // The item must not be null, as its prices are read before anything else happens.
  void ShowPurchaseDecision(Row<StoreItem> item);
  void DismissAttachPurch();

  HAS_OPERATIONS(PurchaseDecision)
};
