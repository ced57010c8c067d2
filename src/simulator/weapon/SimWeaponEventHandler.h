// Receives what a weapon's clips ask for, for the simulator or for the range.
#pragma once

#include "engine/object/Component.h"
#include "state/WeaponEnums.h"

class RangeGunState;
class SimWeaponManager;

class SimWeaponEventHandler final : public Component {
 public:
  void Wake() override;

  void RequestReloadSound(MagazineSound sound);
  void RequestSlideSound(SlidePosition position);
  void FlashMuzzle();
  void EjectShell();
  void ChamberRound();
  void EjectAndChamber();
  void ResetAmmoBelt();
  void PlayFireSound();
  void FireExtraRound();

  HAS_OPERATIONS(SimWeaponEventHandler)

 private:
  Ref<SimWeaponManager> managerSim_;
  Ref<RangeGunState> managerRange_;
  bool useSimEvents_ = false;
};
