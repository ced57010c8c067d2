// The trigger of the drum shotgun, which also turns the drum.
#pragma once

#include "simulator/parts/WeaponPart.h"

class SimShellManager;

class Striker_Trigger final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();
  void HandleRelease();
  void CheckForShotgunReload();

  HAS_OPERATIONS(Striker_Trigger)

 private:
  bool CheckIfWeaponCanFire();
  Routine FireWeapon();
  Routine TriggerReload();
  void ShowLoadingShells(bool isShown);

  Ref<SceneObject> magazineKey_;  // the drum
  int shotsFired_ = -1;           // since the last reload
};
