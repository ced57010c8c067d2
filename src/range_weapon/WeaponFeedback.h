// What the weapon shows and lets hear when it is fired, cycled and reloaded.
#pragma once

#include "range_weapon/RangeGunState.h"

class WeaponFeedback : public virtual RangeGunState {
 public:
  Routine HandleFireAnimation();
  Routine HandleChargedFire();  // bolts and pumps, after each shot
  void PlayFireSound();

  // For the events of the model's clips.
  void TriggerMagazineSound(MagazineSound sound);
  void RequestSlideSound(SlidePosition position);
  void RequestMuzzleFlash();
  void RequestShellEjection();

  void AttachSuppresor();

 private:
  bool IsScopedMarksman() const;
  std::string ChooseFireClip();
  void PlayOnce(Shared<Sound> sound);

  Ref<SoundSource> fireSource_, audioSource_;  // of shots, each of which cuts off the last; of all else
};
