// START on the event map: it leads to the event's range, where a second one begins the run (range/RunStart).
#pragma once

#include "events/MapState.h"

class EventEntry : public virtual MapState {
 public:
  void RangePressed();  // a competition shows its competitors first
  void StartEvent();    // whatever it asks for

 private:
  void OpenEventRange();
  Routine OpenTournamentPanel();
  Routine OpenEventRangeDelay();

  bool isStarting_ = false;
};
