// A run's pause, in which the player may change options, begin anew or leave.
#pragma once

#include "state/MenuDriver.h"

class RunPause : public virtual MenuDriver {
 public:
  Bound<SceneObject> rangePauseMenu{Screens, "RangeUI-PauseMenu"};

  void PauseMenu();
  void ResumeRange();

  HAS_OPERATIONS(RunPause)
};
