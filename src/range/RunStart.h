// The START button: what a run costs, and that nobody begins without the ammunition for it.
#pragma once

#include "state/MenuDriver.h"

class RunStart : public virtual MenuDriver {
 public:
  bool startingRangeLock = false;  // a run is being started

  void StartRange();
  void ResumeStartRange();                    // after a lesson that held the countdown back
  void BreakOffStart() { starting_.Stop(); }  // the player leaves, or begins anew

  HAS_OPERATIONS(RunStart)

 private:
  Routine StartRangeDelay();
  Routine PayForRange(int price);

  Running starting_;
  bool isPaying_ = false;
};
