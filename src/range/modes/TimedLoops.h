// Things that are to be hit before the time is over: at the fairground, set up on the range, or thrown into
// the air.
#pragma once

#include "range/modes/RunSteps.h"

class TimedLoops : public virtual RunSteps {
 public:
  Routine PlaySideshow();
  Routine BreakThings();
  Routine ThrowFruit();

 private:
  void Throw(const Ref<SceneObject>& fruit);
};
