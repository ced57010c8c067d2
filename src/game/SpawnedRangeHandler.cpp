#include "game/SpawnedRangeHandler.h"

#include "state/GameFlow.h"

void SpawnedRangeHandler::Wake() {
  RangeRunState::CURRENTRANGEHANDLER = this;
  PrepareScenery();
  if (GameFlow::CURRENTACTIVEEVENT) Start(SetRangeEvent(GameFlow::CURRENTACTIVEEVENT));
}
