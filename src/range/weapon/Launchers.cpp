/*
 * Fires the launchers in turn from one common stock of grenades. A pull at a launcher that isn't
 * loaded reloads it instead, and nothing else happens while a reload is under way.
 */
#include "range/weapon/Launchers.h"

#include "engine/object/Flag.h"
#include "profile/Achievements.h"
#include "range/HitScoring.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/GrenadeLauncher.h"

void Launchers::AddLauncher(Ref<Component> thisLauncher) {
  launchers.push_back(thisLauncher);
  // With several, -1 makes the first shot step to 0.
  launchersIndex = launchers.size() > 1 ? -1 : 0;
}

GrenadeLauncher& Launchers::Present() const {
  // There are at least two launchers when the index is -1, so its absolute value is a valid index
  // too.
  return *launchers[static_cast<size_t>(std::abs(launchersIndex))]->As<GrenadeLauncher>();
}

void Launchers::FireGrenade() {
  const int before = grenadeCount;
  FireLauncher();
  // The count tells a shot from a pull that only reloaded or did nothing.
  if (grenadeCount < before) Range<HitScoring>()->IncreaseTotalShots();
}

void Launchers::FireLauncher() {
  if (grenadeCount <= 0 || launchers.empty()) return;
  Recording::RecordGunAction(GunAction::Grenade);
  if (attachmentBusy_) return;
  if (launchers.size() > 1) launchersIndex = (launchersIndex + 1) % static_cast<int>(launchers.size());
  if (Present().GetChamberState() != ChamberState::Loaded) return void(Start(ReloadLauncher()));
  Present().Fire(isSighted);
  --grenadeCount;
  if (const auto display = Menu<RangeDisplay>()) display->UpdateGrenadeCount(grenadeCount);
  if (!Recording::PLAYBACK_isPlayback) Achievements::ForceUnlock("force_grenade");
}

Routine Launchers::ReloadLauncher() {
  if (launchers.empty() || attachmentBusy_) co_return;
  Recording::RecordGunAction(GunAction::LoadLauncher);
  // Held until the launcher has finished, which blocks both firing and a second reload.
  const Flag busy(attachmentBusy_);
  co_await Present().HandleRangeReload();
}
