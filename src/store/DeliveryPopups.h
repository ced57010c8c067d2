// What the player sees of deliveries: the wait with its countdown, and the arrival.
#pragma once

#include <string>

#include "catalogue/StoreItem.h"
#include "engine/object/Row.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class DeliveryPopups : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> timegatePanelBackground{PopUps, "TimeGatePopup/BackgroundAnimator_TG"};
  Bound<TwoStatePanel> timegatePopup{PopUps, "TimeGatePopup"};
  Bound<TwoStatePanel> timegateAnimatingBackground{PopUps,
                                                   "TimeGateTimeUpConfirmation/BackgroundAnimator_TGC"};
  Bound<TwoStatePanel> timegateUnlockPopup{PopUps, "TimeGateTimeUpConfirmation"};

  bool hasQued = false;  // an arrival is announced

  void BringInTimeGate(Row<StoreItem> item, bool showTimer);
  void BringInGateUnlock(Row<StoreItem> item, const std::string& weaponName);
  void CloseTimeGate();
  void CloseGateUnlock();

  HAS_OPERATIONS(DeliveryPopups)
};
