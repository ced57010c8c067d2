// The weapon in the player's hands on a range.
#pragma once

#include "engine/object/Component.h"
#include "simulator/FireSelect.h"
#include "state/BrassmoorEnums.h"

class AmmoBeltHelper;

class RangeGunHandler final : public Component {
 public:
  FireModes fireMode = FireModes::Semi;
  FireSelectProperties fireSelectProps;
  int maxMagCapacity = 30;
  Ref<SceneObject> sightedPivot, reticleParent;  // they stand outside the weapon

  void Init();
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> belt);
  void SwitchUnsighted();  // at once, for the player's hand

  // For what is mounted on the weapon.
  void AlterMagazineCapacity(int newCapacity);
  void AttachSuppresor();

  // For the events of the model's clips.
  void TriggerMagazineSound(MagazineSound sound);
  void RequestSlideSound(SlidePosition position);
  void RequestMuzzleFlash();
  void RequestShellEjection();
  void ResetAmmoBelt();
  void PlayFireSound();
  void RaycastBullet();
  void SubtractAmmo(int amountToSubtract);
};
