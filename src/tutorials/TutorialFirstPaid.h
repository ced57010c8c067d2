// Explains on the map what an event costs and asks for. Leaving the results of the first one ends the step.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialFirstPaid final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;

 private:
  void ShowRemark(size_t number);  // behind the last one it is the player's turn
  void EndFlash();
  Routine FallSilentOnLeaving();

  void (*flash_)(bool isOn) = nullptr;  // what flashes now
};
