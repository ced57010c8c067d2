// The store lies over whatever screen it was opened from, and leads back there.
#pragma once

#include "state/MenuDriver.h"

class StoreWindow : public virtual MenuDriver {
 public:
  void OpenStore();
  void ExternalStoreUIRequest();  // only its screen
  void RevealStoreWindow();       // something has been bought or delivered, or was not
  void StoreBack();
  void ExitStore();

  HAS_OPERATIONS(StoreWindow)

 private:
  void LeaveScreenBehind();
  void ReturnToScreenBehind();
  Routine ExitStoreDelay();

  bool hadNoWayBack_ = false;  // on the tab bar
  Running leaving_;
};
