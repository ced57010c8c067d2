// Turns a pull of the trigger into a shot: one firing cycle for each type of receiver.
#pragma once

#include "simulator/parts/WeaponPart.h"

class GunSimReceiverLogic final : public WeaponPart {
 public:
  float rateOfFire = 0;  // seconds between two automatic shots
  int burstCount = 0;
  bool burstToggleEnabled = false;  // Full mode fires as Burst
  bool triggerHeldDown = false;
  bool waitingForDelay = false;

  void FirstFrame() override;
  void EveryFrame() override;

  bool IsSafe() const;  // and the trigger blocked

  void SetTriggerHeldDown(bool heldDown) { triggerHeldDown = heldDown; }
  Routine HandleFiring(bool triggerHeld = false);
  void HandleRelease();
  FireReturn CheckIfWeaponCanFire();
  void DontFire();
  void EnableSimTriggers(bool enable);

  HAS_OPERATIONS(GunSimReceiverLogic)

 private:
  Routine FlagDelay();
  void FireOnWhileHeld();
  void Shoot(FireAnimation clip);
  Routine HandleClosedBoltReceiver();
  Routine HandleOpenBoltReceiver();
  void CloseBolt();
  Routine FireBoltActionRifle();
  Routine FireSingleShot();
  Routine CockByTrigger();  // of a double-action weapon
  Routine HandlePistolLogic();
  void HoldSlideOpen();
  Routine HandleRevolverLogic();
};
