// The event map's lower half: one event of the selected ladder, with its price, its pay and what the player
// has reached in it. Events up to the next one can be played; behind that one stands a locked page.
#pragma once

#include "events/MapState.h"

class EventPanel : public virtual MapState {
 public:
  void SetupPrefabs();

  void GenerateEventData(bool ladderChange = false);  // a new ladder begins with its next event
  void ShowPanel(bool isShown);                       // with all that belongs to it

  void EventLeft();
  void EventRight();

 private:
  int Progress() const;
  int NextEvent() const;
  void SetEvent(int index);
  void DisplayLockedEvent(bool isPanelLocked);
  void ShowNumber(int number);  // of the event or the locked page, and which ways lead on from it

  void ShowBest();
  void ShowPrice(int tokens, int reward);
  void ShowRequiredIcon();  // the kind of event

  bool isEventLocked_ = false;  // the locked page is up
};
