// Brings targets up and down while a run goes on, each mode in its own way.
#pragma once

#include "range/RangeState.h"

class RunLoops : public virtual RangeState {
 public:
  Routine StartRange();
};
