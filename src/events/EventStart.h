// The way from the event on the map to its range.
#pragma once

#include "events/MapState.h"

class EventStart : public virtual MapState {
 public:
  void RangePressed();  // a competition shows its competitors first
  void StartEvent();    // whatever it asks for

 private:
  void OpenEventRange();
  Routine OpenTournamentPanel();
  Routine OpenEventRangeDelay();

  bool isStarting_ = false;
};
