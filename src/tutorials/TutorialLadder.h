// Opens a kind of ladder, and waits until the player has completed an event or a few on it. Which one it is
// about says the name of its object.
#pragma once

#include "tutorials/TutorialEvent.h"

struct LadderLesson;

class TutorialLadder final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;
  void Complete() override;

  void CountRun();  // a run on such a ladder has reached its end, passed or not

  HAS_OPERATIONS(TutorialLadder)

 private:
  const LadderLesson& Lesson() const;
  int EventsDone() const;
  void Speak();

  bool hasStarted_ = false, hasSpoken_ = false;
  int runs_ = 0;  // since the game was started
};
