/*
 * Seeds Random with fireRandomSeed on waking, then calls Follow in every frame.
 */
#include "range_weapon/RangeGunHandler.h"

#include "engine/math/Random.h"

void RangeGunHandler::Wake() { Random::Seed(fireRandomSeed); }

void RangeGunHandler::EveryFrame() { Follow(); }
