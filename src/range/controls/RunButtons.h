// The buttons under the player's thumbs during a run.
#pragma once

#include "state/MenuDriver.h"

class RunButtons : public virtual MenuDriver {
 public:
  // The lesson about the rounds comes first.
  bool IsReloadTaught() const;
  bool AreSightsTaught() const;
  // While the weapon is reloaded it stays down, and takes one more tap.
  bool AnswersReload() const;
  bool AnswersSights() const;

  void OnScreenReloadTap();
  void OnScreenSightTap();
  void OnScreenZoomToggle();
  void OnScreenFireGrenade();
  void RangeChangeFireMode();
  void SniperRangeCalibrate();  // as the player holds the device now

  HAS_OPERATIONS(RunButtons)

 private:
  int reloadTapFrame_ = -1;  // further taps in the same frame don't count
};
