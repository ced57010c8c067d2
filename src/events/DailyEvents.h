// Draws the events of the day, an easy, a medium and a hard one, the same for every player.
#pragma once

#include "events/MapState.h"

class DailyEvents : public virtual MapState {
 public:
  static inline bool overrideDateCheck = false;  // to try them out: a new day at each visit
  void GenerateDailyEvents();                    // at a day's first visit the old ones' results go

 private:
  void BeginDay();
};
