// Leads a new player through the first runs: each lesson holds the countdown back and then lets it begin.
#pragma once

#include <string>
#include <vector>

#include "range/RangeState.h"
#include "screens/controls/AutoFlash.h"

class RunLessons : public virtual RangeState {
 public:
  void CalculateTutorialRequirements() override;
  bool NeedsLesson() const override;
  void RangeTutorial() override;
  void SetTutCounting(bool isCount, bool isFire) override;
  void StartReloadTutBit() override;
  bool CheckTutorial() override;

 private:
  Routine LetPlayerTry();
  Routine WaitForInput(bool isFiring);
  void ExplainGauge();
  void ExplainLongRange();
  void PointOutLongRange(size_t step);
  void WarnOfHostileTargets();
  Routine ExplainReloading();
  void StartReloadBitTwo();
  void CountForWaitingStep() const;

  bool shootyCounting_ = false, isTutCountFiring_ = false;
  Running reloadLesson_;
  std::vector<Ref<AutoButtonFlash>> flashes_;
};
