/*
 * Follow, called by RangeGunHandler in every frame, passes its label to NotBuilt each time.
 */
#include "range_weapon/WeaponLag.h"

#include "engine/Log.h"

void WeaponLag::Follow() { NotBuilt("RangeGunHandler::Follow"); }
