// Leads a new player through the first runs.
#pragma once

#include "range/RangeState.h"

class RunLessons : public virtual RangeState {
 public:
  void CalculateTutorialRequirements();
  void RangeTutorial();
  void SetTutCounting(bool isCount, bool isFire = false);  // the player looks around, or fires
  void StartReloadTutBit();
  bool CheckTutorial();  // whether a lesson goes on in place of the results
};
