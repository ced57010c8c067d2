// Lends a new player a hand with the first weapon of the dealer's shop, and leads from there to the range.
// Coming to the map ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialBuying final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;  // goes on, once a weapon was bought
  void Complete() override;

 private:
  Routine AddMoneyDelay();
  Routine PopupDelay();  // the delivery
  Routine RunDelay();    // the way out of the shop

  bool hasStarted_ = false;  // since the game was started
  int stage_ = 0;
};
