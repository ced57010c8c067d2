/*
 * Makes itself the present range, prepares the scenery, then sets an event if one is active.
 */
#include "game/SpawnedRangeHandler.h"

#include "state/GameFlow.h"

void SpawnedRangeHandler::Wake() {
  present_ = this;
  PrepareScenery();
  if (GameFlow::CURRENTACTIVEEVENT) SetRangeEvent(GameFlow::CURRENTACTIVEEVENT);
}
