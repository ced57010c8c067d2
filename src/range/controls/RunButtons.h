// The buttons under the player's thumbs during a run.
#pragma once

#include "state/MenuDriver.h"

class RunButtons : public virtual MenuDriver {
 public:
  void OnScreenReloadTap();
  bool AreSightsFree() const;  // the lesson about the rounds comes first
  void OnScreenSightTap();
  void OnScreenZoomToggle();
  void OnScreenFireGrenade();
  void RangeChangeFireMode();
  void SniperRangeCalibrate();  // as the player holds the device now

  HAS_OPERATIONS(RunButtons)

 private:
  int reloadTapFrame_ = -1;  // further taps in the same frame don't count
};
