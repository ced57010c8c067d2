/*
 * The calls pass their names to NotBuilt and leave their arguments unread; both routines end
 * without waiting.
 */
#include "range/SpawnedRangeHandler.h"

#include "engine/Log.h"

Routine SpawnedRangeHandler::SetRangeEvent(Row<LadderEvent>) {
  NotBuilt("SpawnedRangeHandler::SetRangeEvent");
  // Makes the function a coroutine although it waits for nothing.
  co_return;
}

void SpawnedRangeHandler::SetupCamera(Ref<SceneObject>) { NotBuilt("SpawnedRangeHandler::SetupCamera"); }

void SpawnedRangeHandler::RangeCountDown() { NotBuilt("SpawnedRangeHandler::RangeCountDown"); }

Routine SpawnedRangeHandler::EndRun() {
  NotBuilt("SpawnedRangeHandler::EndRun");
  co_return;
}
