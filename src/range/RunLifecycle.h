// Leads a run from its countdown to its results, or out of it early.
#pragma once

#include "range/RangeState.h"

class RunLifecycle : public virtual RangeState {
 public:
  void RangeCountDown() { Start(RangeCountDown(false)); }
  Routine RangeCountDown(bool skipTutCheck);
  void InitStartRange();
  Routine EndRange();
  Routine EndRun();
  void EndRunEarly(bool restartRange = false);
  void RangeCleanUp();

  static void SetControlState(bool newControlState);
};
