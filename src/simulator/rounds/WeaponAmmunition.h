// The rounds in a weapon's magazine and chamber, and how much the weapon was used.
#pragma once

#include "simulator/weapon/WeaponState.h"

// WeaponState is a virtual base, so a class that also derives virtually from it by another way
// still holds one state, not two.
class WeaponAmmunition : public virtual WeaponState {
 public:
  int highestStep = 0, shotsFiredLastStep = 0, reloadsPerformedLastStep = 0;

  // Under unlimited ammo the magazine reads as full whatever ammoCurrent holds: with 3 rounds in a
  // magazine of 30 the answer is 30.
  int GetAmmo() const { return useUnlimitedAmmo ? magazineCapacity : ammoCurrent; }
  void SetAmmo(int rounds);
  void SetAmmoFromCurrentMag(bool updateReloadCounter = true);
  // Leaves ammoCurrent as it is, even where that is above the new capacity.
  void SetMagCapacity(int newCapacity) { magazineCapacity = newCapacity; }
  void AlterMagazineCapacity(int newCapacity);  // 0 for the weapon's own
  int GetNativeMagazineCapacity() const { return defaultMagazineCapacity; }
  void ToggleUnlimitedAmmo();
  // The two flags are opposites, so equal values mean that the weapon is in the wrong state: true
  // while ammo is unlimited toggles, true while it is limited does nothing.
  void LimitAmmo(bool isLimited) {
    if (isLimited == useUnlimitedAmmo) ToggleUnlimitedAmmo();
  }
  FireModes GetFireMode() const;

  Routine RequestFeedFromMag(SlidePosition destination, bool animate);
  void CompleteFeed() { receiverProperties.roundFed = true; }
  void EjectFromFeed();
  void EjectRound();
  void ChamberRound();
  void HandleShellEjection(ChamberState chamberState, bool chamberImmediate = false);
  void HandleShellEjection() { HandleShellEjection(receiverProperties.chamberState); }
  // Passes Fired whatever the chamber holds now, while the overload without arguments passes the
  // present chamberState.
  void HandleShellEjectionThenChamber() { HandleShellEjection(ChamberState::Fired, true); }
  void RequestShellEjection() { HandleShellEjection(); }
  void HideShells();
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> belt) { controller_AmmoBelt = belt; }
  void ToggleStabilised(bool stabilised);

  int GetShotsFiredThisStep(int step);
  int GetReloadsPerformedThisStep(int step);
  void UpdateWeaponStats();  // adds what came since the last time

 protected:
  void BeginVisit();

 private:
  void TakeRound();  // from the magazine
  void ShowFull();
  int SinceStep(int step, int count, int& countAtLastStep);

  int shotsWritten_ = 0, reloadsWritten_ = 0, secondsWritten_ = 0;  // to the statistics
};
