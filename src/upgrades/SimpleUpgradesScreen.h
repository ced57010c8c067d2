// The engineer's workshop, in which weapons are upgraded one step at a time.
#pragma once

#include <array>

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "shell/MenuDriver.h"
#include "shell/StatisticDiffer.h"
#include "state/BrassmoorEnums.h"

class SimpleUpgradesScreen : public virtual MenuDriver {
 public:
  Bound<SceneObject> statParent{Screens, "SimpleUpgradesUI/TrainingPips"};
  std::array<Bound<SceneObject>, 5> filledPipGroup{{
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level1"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level2"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level3"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level4"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level5"},
  }};
  std::array<Bound<SceneObject>, 5> trainingGroup{{
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level1"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level2"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level3"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level4"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level5"},
  }};
  Bound<SceneObject> navArrowRoot_SU{Screens, "SimpleUpgradesUI/SU_NavArrow"};
  Bound<SceneObject> navArrowLeft_SU{Screens, "SimpleUpgradesUI/SU_NavArrow/SU_NavArrowLeft"};
  Bound<SceneObject> navArrowRight_SU{Screens, "SimpleUpgradesUI/SU_NavArrow/SU_NavArrowRight"};
  Bound<SceneObject> extraInfoGroup_SU{Screens, "SimpleUpgradesUI/SU_InfoText"};
  Bound<SpriteText> increaseDetail_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_Title_Detail"};
  Bound<SpriteText> increaseTitle_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_IncreaseTitle"};
  Bound<SpriteText> percentageText_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_Training_PercentageText"};
  Bound<SceneObject> noUpgradesAvailable_SU{Screens, "SimpleUpgradesUI/SU_NoUpgrades"};
  Bound<SceneObject> simpleUpgradesPlane{Screens, "SimpleUpgradesUI/SU_PlaneIcon"};
  Bound<SpriteText> simpleUpgradesDialougeName{
      Screens, "SimpleUpgradesUI/SU_SetElements/SU_ImageLabel/SU_ImageLabelText"};
  Bound<SceneObject> accuracyCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Accuracy"};
  Bound<SceneObject> capacityCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Capacity"};
  Bound<SceneObject> damageCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_DamagePerSecond"};
  Bound<SceneObject> operationCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_OperationSpeed"};
  Bound<SceneObject> stabilityCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Stability"};
  Bound<SceneObject> essentialCover_SU{
      Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Essential"};
  Bound<SceneObject> cashButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCash"};
  Bound<SceneObject> deliverButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesDeliver"};
  Bound<SceneObject> coinsButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCoins"};
  Bound<SceneObject> purchasedButton_SU{Screens,
                                        "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUpgradesPurchased"};
  Bound<StatisticDiffer> statProgress_SU{
      Screens, "SimpleUpgradesUI/SU_UpgradeVariant/SU_StatsIncrease/SU_StatisticDiffer"};
  Bound<SceneObject> splitText_SU{Screens, "SimpleUpgradesUI/SU_SetElements/SU_SplitText"};
  Bound<SpriteText> recommendedUpgrade_SU{Screens, "SimpleUpgradesUI/SU_NavigateOptions/SU_UpgradeTxt"};
  Bound<SpriteText> recommendedName_SU{Screens, "SimpleUpgradesUI/SU_SetElements/Text_Fields/SU_GunName"};
  Bound<SpriteText> recommendedType_SU{Screens,
                                       "SimpleUpgradesUI/SU_SetElements/Text_Fields/SU_UpgradeAttribute"};
  Bound<SpriteText> attributeName_SU{Screens, "SimpleUpgradesUI/SU_UpgradeVariant/SU_ItemName"};
  Bound<SpriteText> purchaseStatus_SU{Screens,
                                      "SimpleUpgradesUI/SU_SetElements/Text_Fields/SU_UpgradePossibility"};
  Bound<SpriteText> purchaseCashAmount_SU{
      Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCash/SU_MoneyCost"};
  Bound<SpriteText> purchaseCoinsAmount_SU{
      Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCoins/SU_CoinsCost"};
  Bound<TwoStatePanel> simpleupgradesBackground{PopUps, "SUPurchaseConfirmation/BackgroundAnimator_SUPC"};
  Bound<TwoStatePanel> popup_SU{PopUps, "SUPurchaseConfirmation"};
  Bound<SpriteText> SUPOP_name{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchGunNameLabel"};
  Bound<SceneObject> SUPOP_bCash{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchBtnA"};
  Bound<SceneObject> SUPOP_bCoin{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_PurchBtnB"};
  Bound<SpriteText> SUPOP_priceCash{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_CashCost"};
  Bound<SpriteText> SUPOP_priceCoin{PopUps, "SUPurchaseConfirmation/ScreenBottomAlign/SUPC_CoinsCost"};

  Ref<SceneObject> iconRoot;  // of the categories
  std::vector<Ref<SceneObject>> activeIconList;

  void CancelSimpleUpgradePurchase();
  void LaunchModShowcase();
  void LaunchModShowcaseOffer();

  HAS_OPERATIONS(SimpleUpgradesScreen)
};
