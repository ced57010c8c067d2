/*
 * Answers both calls with a NotBuilt report and touches no targets itself.
 */
#include "range/TargetSpawning.h"

#include "engine/Log.h"

Routine TargetSpawning::SetRangeEvent(Row<LadderEvent>) {
  NotBuilt("SpawnedRangeHandler::SetRangeEvent");
  co_return;
}

void TargetSpawning::DestroyTargets() { NotBuilt("SpawnedRangeHandler::DestroyTargets"); }
