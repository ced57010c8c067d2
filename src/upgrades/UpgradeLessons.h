// What the tutorials do around the workshop's purchases: sparks on what to tap next, and the way on after it.
#pragma once

#include "catalogue/StoreItem.h"
#include "engine/object/Row.h"
#include "state/MenuDriver.h"

class UpgradeLessons : public virtual MenuDriver {
 public:
  static bool IsBuyingTaught();  // a step of the tutorial leads through this visit

  Routine BCPostSpark();                       // on the purchase button
  void PurchaseClosed(Row<StoreItem> bought);  // none when nothing was

  Routine EndUpgradeTutDelays();  // the first upgrade: straight to the competition that needed it
  Routine EndSecondUpgradeTut();
  void EndTabBarBackSparkle();
};
