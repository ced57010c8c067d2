// A run's beginning, pause and end, as the player asks for them.
#pragma once

#include "shell/MenuDriver.h"

class RangeFlow : public virtual MenuDriver {
 public:
  Bound<SceneObject> rangePauseMenu{Screens, "RangeUI-PauseMenu"};

  bool startingRangeLock = false;  // a run is being started
  bool completedEvent = false;     // results were shown, and the way out leads to the showcase

  void StartRange();
  void ResumeStartRange();  // after a lesson that held the countdown back
  void PauseMenu();
  void ResumeRange();

  void RestartRange();       // after the results
  void EarlyRestartRange();  // during the run
  void ExitToGuns() { ExitToGuns(true, true); }
  void ExitToGuns(bool endRunEarly, bool fadeOut);
  void EndTutRange();

  HAS_OPERATIONS(RangeFlow)

 private:
  Routine StartRangeDelay();
  Routine PayForRange(int price);
  Routine RestartRangeDelay(bool earlyRangeRestart);
  Routine ExitToGunsDelay(bool endRunEarly, bool fadeOut);
  Routine RangeExitFading();

  Running starting_;
  bool isPaying_ = false;
};
