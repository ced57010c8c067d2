// Turns a finished run into a medal, records it, and moves the player on in the ladder.
#pragma once

#include "range/RangeState.h"

class FinalScore : public virtual RangeState {
 public:
  bool FinaliseScore();  // whether the event was passed
  void UpdateStats();    // of the weapon
};
