// Sends the player to the dealer, who has new weapons. Coming to the shop ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialExtraWeapons final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;
};
