// Sends the player back to the competition with the first upgrade. Its end ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialUpgraded final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;
};
