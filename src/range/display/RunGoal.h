// Tells the player why a run has failed.
#pragma once

#include <string>

#include "range/RangeState.h"

class RunGoal : public virtual RangeState {
 public:
  std::string WhyFailed();  // in a few words, once the run has been judged
};
