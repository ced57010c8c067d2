// A run's pause, in which the player may change options, begin anew or leave.
#pragma once

#include "engine/ui/Button.h"
#include "state/MenuDriver.h"

class RunPause : public virtual MenuDriver {
 public:
  Bound<SceneObject> rangePauseMenu{Screens, "RangeUI-PauseMenu"};
  Bound<Button> pauseRestart{Screens, "RangeUI-PauseMenu/Restart"};

  bool CanPause() const;  // neither at the end nor while something is explained
  void PauseMenu();
  void ResumeRange();

  HAS_OPERATIONS(RunPause)
};
