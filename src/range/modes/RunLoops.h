// Plays a run in the way of its mode, and ends it.
#pragma once

#include "range/RangeState.h"

class RunLoops : public virtual RangeState {
 public:
  Routine StartRange();

 private:
  Routine PlayMode();
  void OpenAlley();
  void StartWaves();
};
