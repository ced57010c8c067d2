// The rounds in a weapon's magazine and chamber, and how much the weapon was used.
#pragma once

#include "simulator/WeaponState.h"

class WeaponAmmunition : public virtual WeaponState {
 public:
  int GetAmmo() const { return useUnlimitedAmmo ? magazineCapacity : ammoCurrent; }
  void SetAmmo(int rounds);
  void SetAmmoFromCurrentMag(bool updateReloadCounter = true);
  void AlterMagazineCapacity(int newCapacity);  // 0 for the weapon's own
  int GetNativeMagazineCapacity() const { return defaultMagazineCapacity; }
  void ToggleUnlimitedAmmo();
  FireModes GetFireMode() const;

  Routine RequestFeedFromMag(SlidePosition destination, bool animate);
  void CompleteFeed() { receiverProperties.roundFed = true; }
  void EjectFromFeed();
  void EjectRound();
  void ChamberRound();
  void HandleShellEjection();
  void RequestShellEjection() { HandleShellEjection(); }
  void HideShells();
  void SetAmmoBeltHelper(Ref<AmmoBeltHelper> belt) { controller_AmmoBelt = belt; }
  void ToggleStabilised(bool stabilised);

  void UpdateWeaponStats();  // adds what came since the last time

 protected:
  void BeginVisit();

 private:
  void TakeRound();  // from the magazine

  int shotsWritten_ = 0, reloadsWritten_ = 0, secondsWritten_ = 0;  // to the statistics
};
