// Turns a pull of the trigger into a shot: one firing cycle for each type of receiver.
#pragma once

#include "simulator/WeaponPart.h"

class GunSimReceiverLogic final : public WeaponPart {
 public:
  float rateOfFire = 0;  // seconds between two automatic shots
  int burstCount = 0;
  bool burstToggleEnabled = false;  // Full mode fires as Burst
  bool triggerHeldDown = false;
  bool waitingForDelay = false;

  void FirstFrame() override;

  void SetTriggerHeldDown(bool heldDown) { triggerHeldDown = heldDown; }
  Routine HandleFiring(bool triggerHeld = false);
  void HandleRelease();
  FireReturn CheckIfWeaponCanFire();
  void DontFire();

 private:
  Routine FlagDelay();
  Routine HandleOpenBoltReceiver();
  Routine HandleClosedBoltReceiver();
  Routine HandleRevolverLogic();
  Routine HandlePistolLogic();
  Routine FireBoltActionRifle();
  Routine FireSingleShot();
};
