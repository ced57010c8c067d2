/*
 * Chooses which of the weapon's sounds to play and hands it to controller_simManager, which has to
 * be set before any of them is asked for. The state comes from WeaponState:
 * ToggleWeaponSuppression flips weaponIsSuppressed, and PlayFireSound reads it to choose the
 * shot's sound. Effects go through controllerPS, which may be absent.
 */
#include "simulator/weapon/WeaponSounds.h"

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Log.h"
#include "engine/resources/Resources.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimPSManager.h"
#include "state/ActiveEquipment.h"

Routine WeaponSounds::PlayFireSound() {
  ++shotsFired;
  co_await Seconds(hammerFireSoundDelay);
  // Read after the wait, as is the suppressor's state, so a change made during the delay still
  // counts for this shot.
  const float variation = fireSounds.pitchVariation;
  if (weaponIsSuppressed) {
    // Half the variation: with 0.1 a suppressed shot is pitched between 0.95 and 1.05, an open one
    // between 0.9 and 1.1.
    controller_simManager->PlaySoundWithPitchShift(fireSounds.suppressed, variation * 0.5f);
  } else {
    controller_simManager->PlaySoundWithPitchShift(fireSounds.fire, variation);
  }
}

void WeaponSounds::TriggerMagazineSound(MagazineSound sound) {
  controller_simManager->PlaySound(SoundOf(sound));
}

void WeaponSounds::PlaySlideSound(SlidePosition position) {
  // Any other position makes no sound here; the locked slide has its own method.
  if (position == SlidePosition::Returned) controller_simManager->PlaySound(slideClass.soundReturned);
  if (position == SlidePosition::Extended) controller_simManager->PlaySound(slideClass.soundExtended);
}

void WeaponSounds::PlaySlideLockSound() { controller_simManager->PlaySound(slideClass.soundLocked); }

void WeaponSounds::ToggleWeaponSuppression() {
  weaponIsSuppressed = !weaponIsSuppressed;
  if (weaponIsSuppressed) {
    const int strength = ActiveEquipment::ACTIVEWEAPON->characteristics->ammunition->SuppressorStrength();
    Log::Info("-= -= -= =- =- =- =- =- =-= - Supressor strength {}", strength);
    const auto shot = Resources::Load<Sound>(fmt::format("Audio/Supressor_{}", strength));
    // When no sound exists for this strength, the suppressed sound set before stays in use.
    if (shot) fireSounds.suppressed = shot;
  }
  if (controllerPS) controllerPS->UpdateSuppressor(weaponIsSuppressed);
  Log::Info("Weapon suppressed, {}", weaponIsSuppressed ? "True" : "False");
}

void WeaponSounds::MuzzleFlash() {
  if (controllerPS) controllerPS->EmitMuzzle();
}
