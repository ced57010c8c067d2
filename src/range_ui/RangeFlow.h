// A run's beginning, pause and end, as the player asks for them.
#pragma once

#include "shell/MenuDriver.h"

class RangeFlow : public virtual MenuDriver {
 public:
  Bound<SceneObject> rangePauseMenu{Screens, "RangeUI-PauseMenu"};
  Bound<SceneObject> OptionsConfirmRestart{PopUps, "OptionsConfirmRestart"};

  bool startingRangeLock = false;  // a run is being started

  void StartRange();
  void ResumeStartRange();
  void PauseMenu();
  void ResumeRange();
  void EarlyRestartRange();
  void ExitToGuns();
  void CloseOptionConfirmation();
  void CloseAlleyNotification();

  HAS_OPERATIONS(RangeFlow)
};
