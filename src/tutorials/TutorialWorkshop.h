// Leads to the engineer's workshop and to a first purchase there, which ends the step. What is bought says
// the name of its object.
#pragma once

#include "tutorials/TutorialEvent.h"

struct WorkshopLesson;

class TutorialWorkshop final : public TutorialEvent {
 public:
  bool CheckForActivation() override;
  void Init() override;
  void Run() override;  // shows the way on from wherever the player is
  void Complete() override;

 private:
  const WorkshopLesson& Lesson() const;
  void PointAtPurchase();
  Routine PointAtWorkshopSoon();

  bool comesFromMap_ = false;  // the lesson goes on in the showcase
  Running pointing_;
};
