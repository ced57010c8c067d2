// Steps that hold a place among the others, which the game knows by their numbers. They end when they are
// asked.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialSkipStep : public TutorialEvent {
 public:
  void Complete() override {}
  bool CheckForActivation() override;
  void Run() override;
};

class TutorialChallenge final : public TutorialSkipStep {
 public:
  void Complete() override;
};
