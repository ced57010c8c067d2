/*
 * SpawnMech passes its name to NotBuilt and leaves targetMode alone.
 */
#include "range_modes/SideshowMechanismSpawner.h"

#include "engine/Log.h"

void SideshowMechanismSpawner::SpawnMech(const std::string&) {
  NotBuilt("SideshowMechanismSpawner::SpawnMech");
}
