/*
 * Hands the qualified name of the called method to NotBuilt, and leaves the rounds, counters and
 * arguments untouched. Methods with a result then give back an empty value, and the feed from the
 * magazine ends without waiting. The short queries, such as GetAmmo, are in the class itself.
 */
#include "simulator/WeaponAmmunition.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponAmmunition::SetAmmo(int) { NotBuilt("WeaponAmmunition::SetAmmo"); }

void WeaponAmmunition::SetAmmoFromCurrentMag(bool) { NotBuilt("WeaponAmmunition::SetAmmoFromCurrentMag"); }

void WeaponAmmunition::AlterMagazineCapacity(int) { NotBuilt("WeaponAmmunition::AlterMagazineCapacity"); }

void WeaponAmmunition::ToggleUnlimitedAmmo() { NotBuilt("WeaponAmmunition::ToggleUnlimitedAmmo"); }

// The braces give a value-initialised FireModes; the mode isn't read from the weapon's state.
FireModes WeaponAmmunition::GetFireMode() const {
  NotBuilt("WeaponAmmunition::GetFireMode");
  return {};
}

// The co_return makes this a coroutine, so that callers get a Routine although nothing is awaited.
Routine WeaponAmmunition::RequestFeedFromMag(SlidePosition, bool) {
  NotBuilt("WeaponAmmunition::RequestFeedFromMag");
  co_return;
}

void WeaponAmmunition::EjectFromFeed() { NotBuilt("WeaponAmmunition::EjectFromFeed"); }

void WeaponAmmunition::EjectRound() { NotBuilt("WeaponAmmunition::EjectRound"); }

void WeaponAmmunition::ChamberRound() { NotBuilt("WeaponAmmunition::ChamberRound"); }

void WeaponAmmunition::HandleShellEjection(ChamberState, bool) {
  NotBuilt("WeaponAmmunition::HandleShellEjection");
}

void WeaponAmmunition::HideShells() { NotBuilt("WeaponAmmunition::HideShells"); }

void WeaponAmmunition::ToggleStabilised(bool) { NotBuilt("WeaponAmmunition::ToggleStabilised"); }

// The result is 0 whatever step is asked for, as with the reloads below.
int WeaponAmmunition::GetShotsFiredThisStep(int) {
  NotBuilt("WeaponAmmunition::GetShotsFiredThisStep");
  return {};
}

int WeaponAmmunition::GetReloadsPerformedThisStep(int) {
  NotBuilt("WeaponAmmunition::GetReloadsPerformedThisStep");
  return {};
}

void WeaponAmmunition::UpdateWeaponStats() { NotBuilt("WeaponAmmunition::UpdateWeaponStats"); }

void WeaponAmmunition::BeginVisit() { NotBuilt("WeaponAmmunition::BeginVisit"); }
