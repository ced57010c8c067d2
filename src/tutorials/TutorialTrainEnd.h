// Praises the player's training, and ends on the event map.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialTrainEnd final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override {}

 private:
  bool leadsToMap_ = false;
};
