// Takes an event and puts its targets on the range.
#pragma once

#include "range/RangeState.h"

class TargetSpawning : public virtual RangeState {
 public:
  Routine SetRangeEvent(Row<LadderEvent> range);
  void DestroyTargets();
};
