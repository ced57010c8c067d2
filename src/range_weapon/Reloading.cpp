/*
 * The methods pass RangeGunHandler labels to NotBuilt and leave the rounds as they were.
 */
#include "range_weapon/Reloading.h"

#include "engine/Log.h"

void Reloading::ReloadButtonTap() { NotBuilt("RangeGunHandler::ReloadButtonTap"); }

void Reloading::ReloadPerfect() { NotBuilt("RangeGunHandler::ReloadPerfect"); }

Routine Reloading::Reload() {
  NotBuilt("RangeGunHandler::Reload");
  co_return;
}

// SubtractAmmo in the header comes through here with the new total, not the difference: with 30
// rounds, taking away 1 calls SetAmmo(29).
void Reloading::SetAmmo(int) { NotBuilt("RangeGunHandler::SetAmmo"); }

void Reloading::ResetAmmoBelt() { NotBuilt("RangeGunHandler::ResetAmmoBelt"); }

void Reloading::SetAmmoBeltHelper(Ref<AmmoBeltHelper>) { NotBuilt("RangeGunHandler::SetAmmoBeltHelper"); }

void Reloading::AlterMagazineCapacity(int) { NotBuilt("RangeGunHandler::AlterMagazineCapacity"); }
