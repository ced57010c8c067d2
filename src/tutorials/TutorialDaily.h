// Opens the daily trials and waits for a run on one of them, and then for another one.
#pragma once

#include "tutorials/TutorialEvent.h"

class TutorialLevelUp final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;
};

class TutorialDailyPartTwo final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;
};
