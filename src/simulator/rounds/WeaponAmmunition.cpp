/*
 * Counts the rounds in the magazine, steers the chamber, and tells the shell manager and the belt
 * what to show. Feeding, chambering and firing on take their round through TakeRound, which takes
 * none while ammunition is unlimited. Ejecting hangs on two shared values, chamberState and
 * isFeeding, so a round on its way from the magazine can be thrown out before it was chambered.
 * The counts of shots and reloads also go into the saved statistics.
 */
#include "simulator/rounds/WeaponAmmunition.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/time/Time.h"
#include "profile/StorageManager.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistics.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/weapon/RangeGunState.h"
#include "simulator/weapon/SimPSManager.h"
#include "simulator/weapon/WeaponClips.h"
#include "state/ActiveEquipment.h"

// ---- The magazine

void WeaponAmmunition::SetAmmo(int rounds) {
  ammoCurrent = rounds;
  if (rounds <= 0 && shellManager) shellManager->OnMagEmpty();
  if (controller_AmmoBelt) controller_AmmoBelt->AdjustBeltAmmo(ammoCurrent);
}

void WeaponAmmunition::TakeRound() {
  if (!useUnlimitedAmmo) SetAmmo(ammoCurrent - 1);
}

// Only the numbers change here, nothing that is shown. With false the magazine is filled without
// counting a reload, as at the start.
void WeaponAmmunition::SetAmmoFromCurrentMag(bool updateReloadCounter) {
  if (updateReloadCounter) ++reloadsPerformed;
  ammoCurrent = magazineCapacity;
}

// A capacity of 0 means back to the default. The magazine is full afterwards either way.
void WeaponAmmunition::AlterMagazineCapacity(int newCapacity) {
  ammoCurrent = magazineCapacity = newCapacity == 0 ? defaultMagazineCapacity : newCapacity;
  ShowFull();
}

// Switching it on also fills the magazine; switching it off leaves the count as it stands.
void WeaponAmmunition::ToggleUnlimitedAmmo() {
  useUnlimitedAmmo = !useUnlimitedAmmo;
  if (!useUnlimitedAmmo) return;
  ammoCurrent = magazineCapacity;
  ShowFull();
}

void WeaponAmmunition::ShowFull() {
  if (shellManager) shellManager->OnMagReload();
  if (controller_AmmoBelt) controller_AmmoBelt->AdjustBeltAmmo(ammoCurrent, true);
}

FireModes WeaponAmmunition::GetFireMode() const {
  return IsInSimulator() ? receiverProperties.fireMode : RangeGunState::CURRENTGUNHANDLER->fireMode;
}

// ---- The chamber

Routine WeaponAmmunition::RequestFeedFromMag(SlidePosition destination, bool animate) {
  // One round at a time: isFeeding stays set when this routine ends, and further requests are
  // refused until it is cleared, as EjectFromFeed does.
  if (receiverProperties.isFeeding || ammoCurrent <= 0) {
    Log::Info("Could not feed");
    co_return;
  }
  TakeRound();
  receiverProperties.isFeeding = true;
  if (animate && !animationFeedForward.empty()) {
    controller_simManager->LockInput(true);
    As<WeaponClips>()->PlayFeedAnimation(destination);
    co_await Seconds(0.16f);
    controller_simManager->LockInput(false);
  }
  if (!shellManager) co_return;
  shellManager->OnFeedComplete();
  if (ammoCurrent <= 0) shellManager->OnMagEmpty();
}

// The order matters: with an empty chamber EjectRound throws something out only while isFeeding is
// set.
void WeaponAmmunition::EjectFromFeed() {
  EjectRound();
  receiverProperties.isFeeding = false;
}

void WeaponAmmunition::EjectRound() {
  ChamberState& chamber = receiverProperties.chamberState;
  if (chamber == ChamberState::Feeding) return;
  if (chamber == ChamberState::Empty && !receiverProperties.isFeeding) return;
  if (shellManager) {
    // An empty chamber gets this far only while a round is being fed, and that one leaves as a
    // live round.
    shellManager->EjectShell(chamber == ChamberState::Fired ? ChamberState::Fired : ChamberState::Loaded);
  }
  chamber = ChamberState::Empty;
}

void WeaponAmmunition::ChamberRound() {
  if (ammoCurrent <= 0) return;
  receiverProperties.chamberState = ChamberState::Loaded;
  if (shellManager) shellManager->OnFeedComplete();
  TakeRound();
}

// With 5 rounds left and chamberImmediate set, the chamber is Loaded again and 4 remain, or 5 if
// ammunition is unlimited; with 0 left it ends up Empty.
void WeaponAmmunition::HandleShellEjection(ChamberState chamberState, bool chamberImmediate) {
  if (chamberState == ChamberState::Empty) return;
  if (shellManager) shellManager->EjectShell(chamberState);
  if (shellManager && controllerPS) controllerPS->EmitEjection();
  const bool isNextIn = chamberImmediate && ammoCurrent > 0;
  receiverProperties.chamberState = isNextIn ? ChamberState::Loaded : ChamberState::Empty;
  if (isNextIn) TakeRound();
}

void WeaponAmmunition::HideShells() {
  if (shellManager) shellManager->HideAllShells();
}

// Counts the stabilisers, so two on and one off leaves the weapon stabilised. A surplus off cannot
// take the count below 0.
void WeaponAmmunition::ToggleStabilised(bool stabilised) {
  stabilisersActive = std::max(0, stabilisersActive + (stabilised ? 1 : -1));
  isStabilised = stabilisersActive > 0;
}

// ---- How much the weapon was used

int WeaponAmmunition::GetShotsFiredThisStep(int step) {
  return SinceStep(step, shotsFired, shotsFiredLastStep);
}

int WeaponAmmunition::GetReloadsPerformedThisStep(int step) {
  return SinceStep(step, reloadsPerformed, reloadsPerformedLastStep);
}

int WeaponAmmunition::SinceStep(int step, int count, int& countAtLastStep) {
  if (highestStep < step) {
    highestStep = step;
    countAtLastStep = count;
  }
  return count - countAtLastStep;
}

namespace {

// Added as double, so that the sum itself cannot overflow an int.
void Add(int& counter, int more) { counter = Truncate(static_cast<double>(counter) + more); }

}  // namespace

void WeaponAmmunition::BeginVisit() {
  timeBegan = Time::now;
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  const auto statistic = weapon ? UsageStatistics::Of(weapon) : nullptr;
  initialShotsFired = statistic ? statistic->bulletsFired : 0;
}

// Each call adds just what came since the last one: with 10 shots at the first call and 14 at the
// second, it adds 10 and then 4.
void WeaponAmmunition::UpdateWeaponStats() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  if (!UsageStatistics::Of(weapon)) UsageStatistics::UpdateStatisticsArray();
  const auto statistic = UsageStatistics::Of(weapon);
  const int seconds = Truncate(Time::now - timeBegan);
  Add(statistic->bulletsFired, shotsFired - std::exchange(shotsWritten_, shotsFired));
  Add(statistic->timesReloaded, reloadsPerformed - std::exchange(reloadsWritten_, reloadsPerformed));
  Add(statistic->timeSpent, seconds - std::exchange(secondsWritten_, seconds));
  if (weapon->isAlternate) {
    // An alternate takes over the attachments and skins of its source weapon, while its shots,
    // reloads and time stay its own.
    if (const auto source = UsageStatistics::Of(weapon->sourceWeapon)) {
      statistic->attachmentsOwned = source->attachmentsOwned;
      statistic->skinsOwned = source->skinsOwned;
    }
  }
  StorageManager::saveStats("WeaponStatistics");
}
