// What the player sees of deliveries: the wait with its countdown, a few coins that end it, and the arrival.
#pragma once

#include <string>

#include "catalogue/StoreItem.h"
#include "economy/ShopNews.h"
#include "engine/object/Row.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"

class DeliveryPopups : public virtual ShopNews {
 public:
  Bound<TwoStatePanel> timegatePanelBackground{PopUps, "TimeGatePopup/BackgroundAnimator_TG"};
  Bound<TwoStatePanel> timegatePopup{PopUps, "TimeGatePopup"};
  Bound<SpriteText> orderedItem{PopUps, "TimeGatePopup/ScreenBottomAlign/Item"};
  Bound<SpriteText> timegateCost{PopUps, "TimeGatePopup/ScreenBottomAlign/TG_CoinCost"};
  Bound<Button> timegateNowBtn{PopUps, "TimeGatePopup/Now"};
  Bound<TwoStatePanel> timegateAnimatingBackground{PopUps,
                                                   "TimeGateTimeUpConfirmation/BackgroundAnimator_TGC"};
  Bound<TwoStatePanel> timegateUnlockPopup{PopUps, "TimeGateTimeUpConfirmation"};
  Bound<SpriteText> arrivedItem{PopUps, "TimeGateTimeUpConfirmation/ScreenBottomAlign/TGC_PurchGunNameLabel"};
  Bound<SpriteText> arrivedFor{PopUps, "TimeGateTimeUpConfirmation/ScreenBottomAlign/TGC_UnlockGunLabel"};

  bool hasQued = false;  // an arrival is announced

  void BringInTimeGate(Row<StoreItem> item, bool showTimer) override;
  void GenericUnlockTimeGate();
  void CloseTimeGate();
  void UnlockTimeGateCoins();  // it comes at once, for coins

  // Shows on the present screen that something is on its way or has come.
  void UpdateTimeGateList(bool didDeliver);
  void RemoveAllLocks();  // every countdown; what it counts down to still comes

  void BringInGateUnlock(Row<StoreItem> item, Row<Weapon> weapon);
  void CloseGateUnlock();

  HAS_OPERATIONS(DeliveryPopups)

 private:
  void LeaveTimeGate();
  static void UpdateShops(bool didDeliver);
  void ShowPicture(const Row<StoreItem>& item, const Row<Weapon>& weapon, const Ref<SceneObject>& popup);
  Routine Announce(Row<StoreItem> item, Row<Weapon> weapon);

  Ref<SceneObject> popUpTimer_;
  Ref<SceneObject> picture_;  // of the item that a popup is about
};
