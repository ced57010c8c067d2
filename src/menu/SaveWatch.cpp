#include "menu/SaveWatch.h"

#include "profile/Books.h"
#include "range/display/RangeDisplay.h"
#include "screens/MessagePopups.h"
#include "screens/Popups.h"

Routine SaveWatch::WatchSaves() {
  constexpr float Pause = 5;  // seconds between two tries
  bool isTold = false;
  while (true) {
    co_await RealSeconds(Pause);
    Books::Write();
    if (Books::AreWritten()) {
      isTold = false;
      continue;
    }
    const bool isInRun = Menu<RangeDisplay>()->rangeStartedMenu->IsActive();
    if (isTold || isInRun || !Menu<Popups>()->IsFree()) continue;
    isTold = true;
    Menu<MessagePopups>()->ShowGenericPopup(
        "Your progress can't be saved. Make room on your device before you close the game.", "NOT SAVED");
  }
}
