// One target after the other rises, some with a hostage or with two companions, and goes down when it is shot
// or when its time is up.
#pragma once

#include "range/modes/RunSteps.h"

class PopUpLoop : public virtual RunSteps {
 public:
  Routine RaiseInTurn();

 private:
  Ref<TargetHandler> Present() const;
  int PresentSlot() const;
  Ref<TargetHandler> PresentHostage() const;
  bool IsTimeUp() const;
  bool ArePresentUp() const;

  Routine RaisePresent();
  Routine RaiseCompanions();
  void ClosePresent();
  bool IsLast() const;
  bool HasEnded();
  bool ShowTime();  // false once it is over

  bool IsEndOfStage() const;
  Routine WalkToNextStage();
};
