// Reloading, in the six styles that weapons have.
#pragma once

#include "simulator/WeaponPart.h"

class LogicMagazine final : public WeaponPart {
 public:
  void FirstFrame() override;

  void HandleDown();  // in every frame of a touch
  Routine HandleRelease();
  void OnMagRemove();
  void SetMagazineAccess(bool access);
  void SetMagDetachState(bool state);

  void EnableSimTriggers(bool enableColliders);
  Routine DisplayStripper();
  void CheckForShotgunReload();
  void OnReloadComplete();

  HAS_OPERATIONS(LogicMagazine)
};
