/*
 * Both methods only call NotBuilt, under names that begin with SpawnedRangeHandler.
 */
#include "range/DestructionTargets.h"

#include "engine/Log.h"

void DestructionTargets::SpawnDestructionTargets(bool) {
  NotBuilt("SpawnedRangeHandler::SpawnDestructionTargets");
}

void DestructionTargets::DestroyDestructables() { NotBuilt("SpawnedRangeHandler::DestroyDestructables"); }
