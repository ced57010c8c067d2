/*
 * Damage passes its name to NotBuilt, then gives 0.
 */
#include "range_modes/SideshowTargetHandler.h"

#include "engine/Log.h"

int SideshowTargetHandler::Damage(int, Vector3) {
  NotBuilt("SideshowTargetHandler::Damage");
  return {};
}
