// All targets rise and stay up until they are shot or the time is over. The run ends with a look at the last
// hit, in slow motion.
#pragma once

#include "range/modes/RunSteps.h"

class CrowdLoop : public virtual RunSteps {
 public:
  Routine RaiseCrowd();

 private:
  bool IsAnyUp() const;
  Routine FinalCamLerp(float newTimeScale, float overTime);
  Routine LerpPositionOverTime(Vector3 place, float seconds);
};
