/*
 * Hands the component's calls on to the weapon's families: waking seeds the random numbers, each
 * frame follows and then carries.
 */
#include "game/RangeGunHandler.h"

#include "attachments/WeaponInit.h"
#include "engine/math/Random.h"

void RangeGunHandler::Wake() { Random::Seed(fireRandomSeed); }

void RangeGunHandler::EveryFrame() { Follow(); }

void RangeGunHandler::LateFrame() { Carry(); }

void RangeGunHandler::MountItems() { object->Add<WeaponInit>()->InitAttachments(); }
