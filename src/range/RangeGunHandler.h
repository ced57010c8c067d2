// The weapon in the player's hands on a range.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "simulator/FireSelect.h"
#include "state/BrassmoorEnums.h"

class AmmoBeltHelper;
class Attachment_GrenadeLauncher;

class RangeGunHandler final : public Component {
 public:
  FireModes fireMode = FireModes::Semi;
  FireSelectProperties fireSelectProps;
  int maxMagCapacity = 30;
  Ref<SceneObject> sightedPivot, reticleParent;  // they stand outside the weapon
  std::vector<Ref<Attachment_GrenadeLauncher>> launchers;
  int launchersIndex = 0;  // of the one that fired last; -1 when the first of several is next

  void Init();
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> belt);
  void SwitchUnsighted();  // at once, for the player's hand

  // For what is mounted on the weapon.
  void AlterMagazineCapacity(int newCapacity);
  void AttachSuppresor();
  void AddLauncher(Ref<Attachment_GrenadeLauncher> thisLauncher);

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
