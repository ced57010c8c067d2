// What the loops of all modes do: targets rise, go down when their time is up, and the clock runs.
#pragma once

#include "range/RangeState.h"

class RunSteps : public virtual RangeState {
 protected:
  static constexpr float TimeBetween = 0.4f;  // seconds, of targets that belong together

  static void Raise(const Ref<TargetHandler>& target);
  void Miss(const Ref<TargetHandler>& target);  // one that is still up goes down

  void PutOutLights();  // in night events, once so many targets have come

  bool HasTimeLeft();    // of a run against the clock; shows it
  bool HasHealthLeft();  // where targets fight back; shows it
};
