// Leads a run from its countdown to its results, or out of it early.
#pragma once

#include "range/RangeState.h"
#include "state/RangeRunState.h"

class RunLifecycle : public virtual RangeState {
 public:
  // A lesson may come first. It asks for the countdown again, without a further check.
  void RangeCountDown(bool skipTutCheck = false) override;
  void InitStartRange();   // at once
  Routine EndRange();      // shows whether the stage is passed
  void EndRun() override;  // leads to the results, unless they are on their way already or a lesson goes on
  void EndRunEarly(bool restartRange = false) override;  // without results
  void RangeCleanUp();                                   // every way out of a run comes through here

  static void SetControlState(bool newControlState) { RangeRunState::AllowAiming(newControlState); }

 private:
  Routine CountDown(bool skipTutCheck);
  void GiveLesson();
  void PrepareDisplay();
  static void RangeGoSound();
  Routine ShowReticle();

  bool RecordRun();  // whether the stage is passed
  Routine UnsightGun();
  Routine EndTournament(bool isPass);
  Routine BringResults();
  void LeaveReplay();

  Running results_;  // the way to them
};
