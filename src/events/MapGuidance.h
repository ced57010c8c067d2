// What the event map keeps closed while the tutorials run, and what it tells the player at the first visits.
#pragma once

#include <string_view>

#include "events/MapState.h"

class MapGuidance : public virtual MapState {
 public:
  bool AreTabsOpen() const;
  bool IsTabOpen(int tab) const;
  bool IsLadderShownTutorial(std::string_view check) const;  // by the short name of the ladder
  static void CheckTutorialIndex();  // selects the ladder that the present step is about

  Routine CheckPrompts();  // one notice a visit, once nothing else is up
};
