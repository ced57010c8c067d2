// What surrounds a run: the way into it, the results and the tournament that follow it, and the ways out. The
// run asks for it here, and the events answer.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct LadderEvent;

class AroundRun : public virtual MenuDriver {
 public:
  virtual void LoadRange(Row<LadderEvent> range) = 0;
  virtual Routine AlleyTutorial() = 0;  // at the first visit to the shooting alley

  virtual void TakeFigures() = 0;  // of the run, as soon as it is judged
  virtual Routine AnimateResultScreen() = 0;

  virtual Routine ShowEndingTournament() = 0;            // until the player closes it
  virtual Routine ShowTournamentTaunt(bool isPass) = 0;  // of the rival

  virtual void EarlyRestartRange() = 0;
  virtual void EndTutRange() = 0;  // to where the lesson leads next
};
