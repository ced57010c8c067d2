/*
 * Both methods pass a RangeGunHandler label to NotBuilt and leave the state unchanged.
 */
#include "range_weapon/RangeGunSetup.h"

#include "engine/Log.h"

void RangeGunSetup::Init() { NotBuilt("RangeGunHandler::Init"); }

void RangeGunSetup::InitCams() { NotBuilt("RangeGunHandler::InitCams"); }
