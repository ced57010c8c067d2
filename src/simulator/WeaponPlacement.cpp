/*
 * Each method passes its own qualified name to NotBuilt and leaves its arguments unused; the two
 * offset getters then return value-initialized results.
 */
#include "simulator/WeaponPlacement.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponPlacement::UpdateCameraForShowcaseMode(ShowcaseMode) {
  NotBuilt("WeaponPlacement::UpdateCameraForShowcaseMode");
}

void WeaponPlacement::ForceResetCameraRig() { NotBuilt("WeaponPlacement::ForceResetCameraRig"); }

void WeaponPlacement::UpdateCameraForMode(ModMode) { NotBuilt("WeaponPlacement::UpdateCameraForMode"); }

void WeaponPlacement::SetGunPosition(Vector3) { NotBuilt("WeaponPlacement::SetGunPosition"); }

Routine WeaponPlacement::LerpGunPosition(Vector3) {
  NotBuilt("WeaponPlacement::LerpGunPosition");
  // Without this keyword the body would be an ordinary function and would have to return a Routine
  // itself.
  co_return;
}

float WeaponPlacement::GetGunOffset() {
  NotBuilt("WeaponPlacement::GetGunOffset");
  return {};
}

Vector3 WeaponPlacement::GetGunModeOffset() {
  NotBuilt("WeaponPlacement::GetGunModeOffset");
  return {};
}
