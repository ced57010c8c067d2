// Where a run ends: in the same event once more, on the map, in the showcase, or with the next lesson.
#pragma once

#include "range/AroundRun.h"

class RunExit : public virtual AroundRun {
 public:
  bool completedEvent = false;  // results were shown, and the way out leads to the showcase

  void RestartRange();                // after the results
  void ExitResults();                 // ... without a word of awards and offers; also out of a replay
  void EarlyRestartRange() override;  // during the run
  void ExitToGuns() { ExitToGuns(true, true); }
  void ExitToGuns(bool endRunEarly, bool fadeOut);
  void EndTutRange() override;

  HAS_OPERATIONS(RunExit)

 private:
  Routine RestartRangeDelay(bool earlyRangeRestart);
  Routine ExitToGunsDelay(bool endRunEarly, bool fadeOut);
  Routine RangeExitFading();
};
