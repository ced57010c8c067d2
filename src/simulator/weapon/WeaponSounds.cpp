#include "simulator/weapon/WeaponSounds.h"

#include <algorithm>

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimPSManager.h"
#include "state/ActiveEquipment.h"

Routine WeaponSounds::PlayFireSound() {
  ++shotsFired;
  co_await Seconds(hammerFireSoundDelay);
  const float variation = fireSounds.pitchVariation;
  if (weaponIsSuppressed) {
    controller_simManager->PlaySoundWithPitchShift(fireSounds.suppressed, variation * 0.5f);
  } else {
    controller_simManager->PlaySoundWithPitchShift(fireSounds.fire, variation);
  }
}

void WeaponSounds::TriggerMagazineSound(MagazineSound sound) {
  switch (sound) {
    case MagazineSound::MagIn:
      return controller_simManager->PlaySound(soundMagIn);
    case MagazineSound::MagOut:
      return controller_simManager->PlaySound(soundMagOut);
    case MagazineSound::MagBump:
      return controller_simManager->PlaySound(soundMagBump);
    case MagazineSound::LidOpen:
      return controller_simManager->PlaySound(soundLidOpen);
    case MagazineSound::LidClose:
      return controller_simManager->PlaySound(soundLidClose);
  }
}

void WeaponSounds::PlaySlideSound(SlidePosition position) {
  if (position == SlidePosition::Returned) controller_simManager->PlaySound(slideClass.soundReturned);
  if (position == SlidePosition::Extended) controller_simManager->PlaySound(slideClass.soundExtended);
}

void WeaponSounds::PlaySlideLockSound() { controller_simManager->PlaySound(slideClass.soundLocked); }

void WeaponSounds::ToggleWeaponSuppression() {
  weaponIsSuppressed = !weaponIsSuppressed;
  if (weaponIsSuppressed) {
    const float charge = ActiveEquipment::ACTIVEWEAPON->characteristics->ammunition->chargeMass;
    const int strength = std::clamp(RoundHalfEven(charge * 2), 0, 10);
    Log::Info("-= -= -= =- =- =- =- =- =-= - Supressor strength {}", strength);
    const auto shot = Resources::Load<Sound>(fmt::format("Audio/Supressor_{}", strength));
    if (shot) fireSounds.suppressed = shot;
  }
  if (controllerPS) controllerPS->UpdateSuppressor(weaponIsSuppressed);
  Log::Info("Weapon suppressed, {}", weaponIsSuppressed ? "True" : "False");
}

void WeaponSounds::MuzzleFlash() {
  if (controllerPS) controllerPS->EmitMuzzle();
}
