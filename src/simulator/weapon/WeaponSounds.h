// The sounds of a weapon's shots and parts.
#pragma once

#include "simulator/weapon/WeaponState.h"

class WeaponSounds : public virtual WeaponState {
 public:
  Routine PlayFireSound();  // counts the shot
  void TriggerMagazineSound(MagazineSound sound);
  void PlaySlideSound(SlidePosition position);
  void PlaySlideSound() { PlaySlideSound(slideClass.position); }
  void PlaySlideLockSound();
  void ToggleWeaponSuppression();
  void MuzzleFlash();
  void RequestMuzzleFlash() { MuzzleFlash(); }
};
