/*
 * Both methods pass a RangeGunHandler label to NotBuilt; the streak's two ends are not read.
 */
#include "range_weapon/Tracers.h"

#include "engine/Log.h"

void Tracers::InitTracers() { NotBuilt("RangeGunHandler::InitTracers"); }

Routine Tracers::FireTracer(Vector3, Vector3) {
  NotBuilt("RangeGunHandler::FireTracer");
  co_return;
}
