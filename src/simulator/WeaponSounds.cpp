/*
 * Each method reports its own qualified name to NotBuilt and does nothing with its argument;
 * PlayFireSound ends with co_return, which is what makes it a coroutine that callers can start.
 */
#include "simulator/WeaponSounds.h"

#include <cstdlib>

#include "engine/Log.h"

Routine WeaponSounds::PlayFireSound() {
  NotBuilt("WeaponSounds::PlayFireSound");
  co_return;
}

void WeaponSounds::TriggerMagazineSound(MagazineSound) { NotBuilt("WeaponSounds::TriggerMagazineSound"); }

void WeaponSounds::PlaySlideSound(SlidePosition) { NotBuilt("WeaponSounds::PlaySlideSound"); }

void WeaponSounds::PlaySlideLockSound() { NotBuilt("WeaponSounds::PlaySlideLockSound"); }

void WeaponSounds::ToggleWeaponSuppression() { NotBuilt("WeaponSounds::ToggleWeaponSuppression"); }

void WeaponSounds::MuzzleFlash() { NotBuilt("WeaponSounds::MuzzleFlash"); }
