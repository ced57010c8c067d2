// Leads a new player through the first runs: each lesson holds the countdown back and then lets it begin.
#pragma once

#include <string>
#include <vector>

#include "range/RangeState.h"
#include "shell/AutoFlash.h"

class RunLessons : public virtual RangeState {
 public:
  void CalculateTutorialRequirements();
  void RangeTutorial();
  void SetTutCounting(bool isCount, bool isFire = false);  // the player looks around, or fires
  void StartReloadTutBit();
  bool CheckTutorial();  // whether a lesson goes on in place of the results

 private:
  Routine LetPlayerTry();
  Routine WaitForInput(bool isFiring);
  void ExplainGauge();
  void ExplainLongRange();
  void PointOutLongRange(size_t step);
  void WarnOfHostileTargets();
  void StartReloadBitTwo();
  void CountForWaitingStep() const;

  bool shootyCounting_ = false, isTutCountFiring_ = false;
  std::vector<Ref<AutoButtonFlash>> flashes_;
};
