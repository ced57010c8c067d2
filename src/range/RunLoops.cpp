/*
 * StartRange passes a name to NotBuilt and ends without waiting.
 */
#include "range/RunLoops.h"

#include "engine/Log.h"

Routine RunLoops::StartRange() {
  NotBuilt("SpawnedRangeHandler::StartRange");
  co_return;
}
