/*
 * Lends an event another mode and gives back its own, and works out what an event pays.
 */
#include "range_modes/MapView.h"

#include <cmath>

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "range_catalogue/Ladder.h"
#include "range_catalogue/LadderEvent.h"

void MapView::SetGameMode(Row<LadderEvent> eventToUpdate, GameMode newGameMode) {
  // Undoing the last change first keeps PreviousGameMode the event's own mode, even when the same
  // event is changed twice.
  RestoreGameMode();
  changedEvent = eventToUpdate;
  PreviousGameMode = std::exchange(eventToUpdate->rangeMode, newGameMode);
}

void MapView::RestoreGameMode() {
  if (const auto event = std::exchange(changedEvent, nullptr)) event->rangeMode = PreviousGameMode;
}

// Needs a ladder with events, as the divisors come from their number. With 100 to 1100 over 10
// events, position 4 weighs 0.747 and gives 398, cut to 375.
int MapView::GetEventReward(Row<LadderEvent> currentEvent, Row<Ladder> currentLadder) {
  constexpr int Increment = 25;
  const float position = currentEvent->eventListIndex;
  const auto events = static_cast<float>(currentLadder->ladderEvents.Length());
  const auto least = static_cast<float>(currentLadder->ladderMinReward),
             most = static_cast<float>(currentLadder->ladderMaxReward);
  const float weight = std::log(position + 2) / std::log(events + 1);
  const int reward = Truncate(least + weight * (position * (most - least) / events - 1));
  return reward / Increment * Increment;
}

void MapView::EquipRequiredItem() { NotBuilt("MapView::EquipRequiredItem"); }

Row<StoreItem> MapView::GetRequiredItem() {
  NotBuilt("MapView::GetRequiredItem");
  return nullptr;
}
