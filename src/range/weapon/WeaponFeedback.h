// What the weapon shows and lets hear when it is fired, cycled and reloaded.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class WeaponFeedback : public virtual RangeGunState {
 public:
  Routine HandleFireAnimation();
  Routine HandleChargedFire();  // bolts and pumps, after each shot
  void PlayFireSound() override;

  // For the events of the model's clips.
  void TriggerMagazineSound(MagazineSound sound) override;
  void RequestSlideSound(SlidePosition position) override;
  void RequestMuzzleFlash() override;
  void RequestShellEjection() override;

  void AttachSuppresor();

 private:
  bool IsScopedMarksman() const;
  void Kick();
  void PlayOnce(Shared<Sound> sound);

  Ref<SoundSource> fireSource_, audioSource_;  // of shots, each of which cuts off the last; of all else
};
