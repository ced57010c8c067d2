/*
 * The methods pass NotBuilt labels under RangeGunHandler, the class that joins the weapon's
 * families. TestIfCanFire then answers false.
 */
#include "range_weapon/Firing.h"

#include "engine/Log.h"

void Firing::Fire() { NotBuilt("RangeGunHandler::Fire"); }

void Firing::HandleRelease() { NotBuilt("RangeGunHandler::HandleRelease"); }

bool Firing::TestIfCanFire() const {
  NotBuilt("RangeGunHandler::TestIfCanFire");
  return {};
}

void Firing::ChangeFireMode() { NotBuilt("RangeGunHandler::ChangeFireMode"); }
