/*
 * Counts downed targets, crediting only the player's own, and stores firing permission inverted.
 */
#include "state/RangeRunState.h"

void RangeRunState::CountDrop(bool byPlayer) {
  ++counters_.RANGETARGETSDROPPED;
  if (byPlayer) CountTarget();
}

void RangeRunState::AllowControls(bool aiming, bool firing) {
  canAim_ = aiming;
  isTriggerLocked_ = !firing;
}
