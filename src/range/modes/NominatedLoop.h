// In each round four targets show a card suit, and one of them is to be shot.
#pragma once

#include "range/modes/RunSteps.h"

class NominatedLoop : public virtual RunSteps {
 public:
  Routine PlayRounds();

 private:
  void RaiseRound();
};
