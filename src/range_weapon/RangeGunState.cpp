/*
 * These methods belong to the base shared by the weapon's families; each passes a RangeGunHandler
 * label to NotBuilt.
 */
#include "range_weapon/RangeGunState.h"

#include "engine/Log.h"

void RangeGunState::DetachReticle() { NotBuilt("RangeGunHandler::DetachReticle"); }

void RangeGunState::AttachReticle() { NotBuilt("RangeGunHandler::AttachReticle"); }

Routine RangeGunState::GunClipEnds() {
  NotBuilt("RangeGunHandler::GunClipEnds");
  co_return;
}
