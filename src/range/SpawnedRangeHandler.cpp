#include "range/SpawnedRangeHandler.h"

#include "engine/Log.h"

Routine SpawnedRangeHandler::SetRangeEvent(Row<LadderEvent> range) {
  NotBuilt("SpawnedRangeHandler::SetRangeEvent");
  co_return;
}

void SpawnedRangeHandler::SetupCamera(Ref<SceneObject> controls) {
  NotBuilt("SpawnedRangeHandler::SetupCamera");
}

void SpawnedRangeHandler::RangeCountDown() { NotBuilt("SpawnedRangeHandler::RangeCountDown"); }

Routine SpawnedRangeHandler::EndRun() {
  NotBuilt("SpawnedRangeHandler::EndRun");
  co_return;
}
