/*
 * Fires the shotgun on touch and plays its reload. HandleDown fires only with a loaded chamber and
 * otherwise plays the empty sound; FireWeapon then runs as a routine that keeps the input locked
 * until the next shot is allowed. After the last round it leaves the lock to TriggerReload, which
 * refills the magazine and sets the drum's count back.
 */
#include "simulator/parts/Striker_Trigger.h"

#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/weapon/SimWeaponManager.h"

void Striker_Trigger::FirstFrame() {
  LinkToControlObject();
  magazineKey_ = Find("Z_Magazine");
}

void Striker_Trigger::HandleDown() {
  simManager->LockInputUntilRelease();
  weaponManager->isFiring = true;
  Receiver().logicController->SetTriggerHeldDown(true);
  if (CheckIfWeaponCanFire()) {
    Start(FireWeapon());
  } else {
    simManager->PlaySound(weaponManager->fireSounds.empty);
  }
}

void Striker_Trigger::HandleRelease() { Receiver().logicController->HandleRelease(); }

bool Striker_Trigger::CheckIfWeaponCanFire() {
  if (Receiver().chamberState != ChamberState::Loaded) return false;
  // Marked as fired at once, before the routine starts, so a second call finds no loaded round.
  Receiver().chamberState = ChamberState::Fired;
  return true;
}

void Striker_Trigger::ShowLoadingShells(bool isShown) {
  if (weaponManager->shellManager) weaponManager->shellManager->ToggleShotgunLoading(isShown);
}

Routine Striker_Trigger::FireWeapon() {
  constexpr float DegreesPerShell = 30;
  simManager->LockInput(true, this);
  const bool isLast = weaponManager->GetAmmo() == 0;
  weaponManager->PlayFireAnimation(FireAnimation::Fire);
  weaponManager->Start(weaponManager->PlayFireSound());
  ShowLoadingShells(true);
  ++shotsFired_;
  // The count stands at -1 after a reload, so the shots put the drum at 0, 30, 60 degrees and so
  // on.
  const float turned = static_cast<float>(shotsFired_) * DegreesPerShell;
  magazineKey_->SetAngles(WithX(magazineKey_->Angles(), turned));
  if (isLast) {
    simManager->PlaySound(weaponManager->fireSounds.emptyFireSound);
    ShowLoadingShells(false);
    co_await WeaponClipEnds();
    Start(TriggerReload());  // which unlocks the input
    co_return;
  }
  co_await Seconds(Receiver().logicController->rateOfFire);
  simManager->LockInput(false);
  ShowLoadingShells(false);
}

void Striker_Trigger::CheckForShotgunReload() { Start(TriggerReload()); }

Routine Striker_Trigger::TriggerReload() {
  simManager->LockInput(true, this);
  ShowLoadingShells(true);
  if (const auto animation = WeaponState::WEAPON->Get<Animation>()) animation->Play("Striker_SimLoad_copy");
  co_await WeaponClipEnds();
  weaponManager->SetAmmoFromCurrentMag();
  ShowLoadingShells(false);
  shotsFired_ = -1;
  simManager->LockInput(false);
  // With the slide extended one round comes off the full count: 12 becomes 11.
  if (Slide().position == SlidePosition::Extended) weaponManager->SetAmmo(weaponManager->GetAmmo() - 1);
}

OPERATIONS(Striker_Trigger, HandleDown, HandleRelease, CheckForShotgunReload)
