// Welcomes a new player, and lends a pistol for the first practice run. That run ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialAiming final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;
};
