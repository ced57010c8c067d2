// Leads from the first practice run to a second one, with an automatic rifle and a lesson in reloading. That
// run ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialShooting final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;

 private:
  Routine RunUp();

  bool isFirstRunOpen_ = true;  // else the player has come back after a restart
  Running changing_;
};
