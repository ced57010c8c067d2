// Leads a player with a starter pistol through the simulator: fitting a mount, which is a gift, and operating
// the weapon.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialSimulator final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;  // begins the lesson; told again while it goes on, it does nothing
  void Complete() override;

 private:
  Routine Teach();
  Routine LeadUntil(bool (*isThere)());

  Running lesson_;
  bool hasStarted_ = false;
};
