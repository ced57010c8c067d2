// Offers an upgrade of the weapon's capacity. The step ends with the player's answer.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialAccuracy final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;  // the workshop has opened
  void Complete() override;
};
