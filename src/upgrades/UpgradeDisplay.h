// What the workshop tells of one upgrade: its picture, what it does for the weapon, and how it can be paid.
#pragma once

#include <array>

#include "catalogue/StoreItem.h"
#include "engine/object/Row.h"
#include "engine/ui/SpriteText.h"
#include "screens/controls/StatisticDiffer.h"
#include "state/MenuDriver.h"

// A declaration is enough, as the class only takes it by reference.
struct AttributeUpgrade;

// Keeps no item of its own: it asks SimpleUpgradesScreen for the one on show at each update, and
// between updates remembers just whether that was owned and the icon made for it.
class UpgradeDisplay : public virtual MenuDriver {
 public:
  // Parent of both groups of pips, so switching it off hides them together.
  Bound<SceneObject> statParent{Screens, "SimpleUpgradesUI/TrainingPips"};
  // Index 0 belongs to level 1. These mark the levels below the shown one, so the fifth stays off
  // even at level 5, where only indexes 0 to 3 are filled.
  std::array<Bound<SceneObject>, 5> filledPipGroup{{
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level1"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level2"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level3"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level4"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilledGrey/Filled_Level5"},
  }};
  // At most one is on, at the index level - 1. ShowLevel walks both groups with one index, so they
  // must stay equally long.
  std::array<Bound<SceneObject>, 5> trainingGroup{{
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level1"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level2"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level3"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level4"},
      {Screens, "SimpleUpgradesUI/TrainingPips/TrainingPipFilled/Training_Level5"},
  }};
  // Each new icon is put under this object, which itself stays when the icon is destroyed.
  Bound<SceneObject> upgradeIconPlace{Screens, "SimpleUpgradesUI/SU_AttachmentImage"};
  // Each arrow is shown only if the screen has an item on that side, and neither during the
  // upgrade tutorial.
  Bound<SceneObject> navArrowLeft_SU{Screens, "SimpleUpgradesUI/SU_NavArrow/SU_NavArrowLeft"};
  Bound<SceneObject> navArrowRight_SU{Screens, "SimpleUpgradesUI/SU_NavArrow/SU_NavArrowRight"};
  // Parent of the three texts that follow. The percentage is switched on its own as well, for
  // accessories that have a title but no number.
  Bound<SceneObject> extraInfoGroup_SU{Screens, "SimpleUpgradesUI/SU_InfoText"};
  Bound<SpriteText> increaseDetail_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_Title_Detail"};
  Bound<SpriteText> increaseTitle_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_IncreaseTitle"};
  Bound<SpriteText> percentageText_SU{Screens, "SimpleUpgradesUI/SU_InfoText/SU_Training_PercentageText"};
  Bound<SceneObject> noUpgradesAvailable_SU{Screens, "SimpleUpgradesUI/SU_NoUpgrades"};
  // On only while the item is for sale and Purchases::ComesLater holds for it; it goes once the
  // item is bought.
  Bound<SceneObject> simpleUpgradesPlane{Screens, "SimpleUpgradesUI/SU_PlaneIcon"};
  // Cash and coins are offered only for sale, deliver only on its way, purchased only when owned,
  // so buttons of different standings never appear together.
  Bound<SceneObject> cashButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCash"};
  Bound<SceneObject> deliverButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesDeliver"};
  Bound<SceneObject> coinsButton_SU{Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCoins"};
  Bound<SceneObject> purchasedButton_SU{Screens,
                                        "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUpgradesPurchased"};
  Bound<StatisticDiffer> statProgress_SU{
      Screens, "SimpleUpgradesUI/SU_UpgradeVariant/SU_StatsIncrease/SU_StatisticDiffer"};
  // Needed only between two prices, so it is off when just one currency is accepted.
  Bound<SceneObject> splitText_SU{Screens, "SimpleUpgradesUI/SU_SetElements/SU_SplitText"};
  Bound<SpriteText> recommendedUpgrade_SU{Screens, "SimpleUpgradesUI/SU_NavigateOptions/SU_UpgradeTxt"};
  Bound<SpriteText> recommendedName_SU{Screens, "SimpleUpgradesUI/SU_SetElements/Text_Fields/SU_GunName"};
  Bound<SpriteText> attributeName_SU{Screens, "SimpleUpgradesUI/SU_UpgradeVariant/SU_ItemName"};
  Bound<SpriteText> purchaseStatus_SU{Screens,
                                      "SimpleUpgradesUI/SU_SetElements/Text_Fields/SU_UpgradePossibility"};
  Bound<SpriteText> purchaseCashAmount_SU{
      Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCash/SU_MoneyCost"};
  Bound<SpriteText> purchaseCoinsAmount_SU{
      Screens, "SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCoins/SU_CoinsCost"};

  // To be called again whenever the item, its list or its ownership changes, as nothing in this
  // class watches for that.
  void updateSimpleUpgradesInformation();
  void LockUpgradeScreen();  // there is nothing to sell
  void RemoveUpgradeIcon();

  // When it was last shown. What has been bought since then isn't on the weapon yet.
  bool WasUpgradeOwned() const { return wasOwned_; }

 private:
  // Exactly one applies to an item; owned comes before on its way.
  enum class Standing { ForSale, OnItsWay, Owned };

  void ShowPrices(const StoreItem& item, Standing standing);
  void ShowIcon(Row<StoreItem> item);
  void ShowCountDown(Row<StoreItem> item);  // until it is delivered
  void ShowTraining(const AttributeUpgrade& level);
  void ShowEffect(Row<StoreItem> item, Standing standing);
  void ShowLevel(int level);  // 0 for none

  // Also false while the screen is locked.
  bool wasOwned_ = false;
  // Null while there is no picture; each item gets a new one.
  Ref<SceneObject> icon_;
};
