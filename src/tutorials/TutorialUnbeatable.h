// Sends the player to a competition that can't be won yet. Leaving its results ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialUnbeatable final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;

 private:
  Routine LadderHigh();
  void StartDel();

  bool hasStarted_ = false;
  bool leadsToMap_ = false;  // it began in the showcase
};
