/*
 * Turns a held trigger into shots. Fire can be called in every frame of a pull and HandleRelease
 * in every frame without one, as flags pick out the first call of each. A shot passes the checks,
 * may lock the trigger, spends its round and only then looks for what it hits. The lock lasts
 * until the release, which also starts a new burst. In a playback the checks are skipped and no
 * hits are sought.
 */
#include "range/weapon/Firing.h"

#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/time/Time.h"
#include "range/HitScoring.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Recoil.h"
#include "range/weapon/Reloading.h"
#include "range/weapon/ShotResolution.h"
#include "range/weapon/WeaponFeedback.h"
#include "simulator/parts/FireSelect.h"
#include "simulator/parts/HeldTrigger.h"
#include "state/ActiveEquipment.h"

// ---- The trigger

void Firing::Fire() {
  if (std::exchange(released_, false)) As<Recoil>()->LetGoOfTrigger(false);
  if (trigger && !IsSafe()) trigger->Hold();
  Range()->SetTutCounting(true, true);
  // This comes before the test, which refuses while a reload goes on. A trigger still locked from
  // the last shot can't break off the reload.
  if (!lockUntilRelease_) As<Reloading>()->LetShotInterrupt();
  if (!TestIfCanFire() || lastRound_.IsRunning()) return;
  Recording::RecordGunAction(GunAction::Fire);
  if (ammo < 1) {
    if (!isReloading) Start(As<Reloading>()->Reload());
    return;
  }
  // The round isn't spent yet, so 1 means that this shot empties the weapon.
  if (ammo == 1) reloadAfterShot = true;
  AdviseReload();
  HoldTrigger();
  SpendRound();
  if (Recording::PLAYBACK_isPlayback) return;  // its hits were recorded
  Shoot();
  // Bolts and pumps reload on their way.
  if (reloadAfterShot && !cycleFire) lastRound_ = Start(ReloadBehindShot());
}

bool Firing::IsSafe() const { return enableFireSelect && fireMode == FireModes::Safe; }

bool Firing::TestIfCanFire() const {
  if (Recording::PLAYBACK_isPlayback) return true;
  if (lockUntilRelease_ || isCharging || isReloading || IsSafe()) return false;
  return Time::exactNow >= nextShot_ - Time::frame;  // rather a frame early than late
}

void Firing::AdviseReload() {
  const bool runsLow = IsMarksman() ? ammo <= 2 : ammo <= 3 && maxMagCapacity > 3;
  // The flag is touched only when ammunition runs low, so the advice is given once until something
  // clears it.
  if (!runsLow || std::exchange(didSuggestReload, true)) return;
  AudioHandler::LoadAnnounce(Announcement::Radio_Reload);
}

void Firing::HoldTrigger() {
  if (fireMode == FireModes::Burst) ++burstCount_;
  // A single shot locks at once, a burst with its last round: at a limit of 3, the first two
  // return here. Other modes don't lock.
  if (fireMode != FireModes::Semi && (fireMode != FireModes::Burst || burstCount_ != burstLimit)) return;
  lockUntilRelease_ = true;
  As<Recoil>()->LetGoOfTrigger(true);
}

void Firing::HandleRelease() {
  if (std::exchange(released_, true)) return;
  lockUntilRelease_ = false;
  burstCount_ = 0;
  loopStarted = false;
  As<Recoil>()->LetGoOfTrigger(true);
  Range<HitScoring>()->TrackShotsFired();
}

void Firing::ChangeFireMode() {
  const auto selector = object->Get<FireSelectLogic>();
  if (!selector) return;
  selector->ToggleFireMode();
  Menu<RangeDisplay>()->SetRangeFireModeText(fireSelectProps.GetFireModeName().value_or(""));
}

// ---- The shot

void Firing::SpendRound() {
  const auto feedback = As<WeaponFeedback>();
  if (hasFiringAnimations) Start(feedback->HandleFireAnimation());  // the last round has a clip of its own
  // Counted from when the shot was due, so one fired a frame early doesn't raise the rate. With
  // 0.1 seconds between shots, one due at 10 and fired at 9.99 puts the next at 10.1. After a
  // pause, the present counts.
  nextShot_ = std::max(nextShot_, Time::exactNow) + rateOfFire;
  feedback->PlayFireSound();
  As<Reloading>()->SetAmmo(ammo - 1);
  Range<HitScoring>()->IncreaseTotalShots();
  if (cycleFire) Start(feedback->HandleChargedFire());
}

Routine Firing::ReloadBehindShot() {
  co_await GunClipEnds();
  // Asked again, since a reload may have begun while the clip ran.
  if (ammo < 1 && !isReloading) Start(As<Reloading>()->Reload());
}

void Firing::Shoot() {
  const auto shot = As<ShotResolution>();
  shot->BeginShot();
  if (IsMarksman()) {
    // A marksman's round takes time to fly, so it goes on as a routine, and the steps below are
    // left out here.
    Start(shot->FireBallisticRound());
    return;
  }
  effectiveWeaponTypeHipMultiplier = isSighted ? 1 : weaponTypeHipMultiplier;
  const auto recoil = As<Recoil>();
  const bool isShotgun = ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun;
  // One kick for the whole shot, before its pellets. Other weapons kick after their rays are cast,
  // so a shot isn't thrown off by its own recoil.
  if (isShotgun) recoil->BallisticRecoil();  // which its own pellets feel
  for (int i = 0; i < decalCount; ++i) shot->RaycastBullet();
  shot->CountStreak();
  if (!isShotgun) recoil->BallisticRecoil();
}
