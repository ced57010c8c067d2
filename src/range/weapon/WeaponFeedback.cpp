/*
 * Answers a shot with clips, kick, sound, flash and case. The two routines for firing and cycling
 * share one frame: they take the reticle off, wait for the weapon's clips to end and put it back.
 * Sounds go through two sources, so that a shot does not cut off the others.
 */
#include "range/weapon/WeaponFeedback.h"

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/object/Flag.h"
#include "engine/resources/Resources.h"
#include "range/weapon/Recoil.h"
#include "range/weapon/Reloading.h"
#include "range/weapon/Sighting.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/weapon/SimPSManager.h"
#include "simulator/weapon/WeaponKick.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

bool WeaponFeedback::IsScopedMarksman() const { return IsMarksman() && isSighted && HasScope(); }

// ---- Clips

Routine WeaponFeedback::HandleFireAnimation() {
  if (IsScopedMarksman()) Start(As<Recoil>()->NudgeRecoil());
  DetachReticle();
  const bool isLast = ammo == 1 && hasEmptyFire();  // while it still counts
  PlayClip(isLast ? animationFireEmpty : ClipOfShot(fireMode, isSighted));
  Kick();
  co_await GunClipEnds();
  AttachReticle();
}

// At the eye the target has to stay in sight: the more it is magnified, the less the weapon may move.
void WeaponFeedback::Kick() {
  constexpr float AtHip = 2, AtEye = 0.0135f;  // the latter for each degree of the view
  const auto kick = Gun->Get<WeaponKick>();
  if (!isSighted && !isSighting) return kick->TakeShot(AtHip);
  // A view of 30 degrees gives 0.405 and one of 10 degrees 0.135, against 2 at the hip. Behind a
  // sniper scope the weapon takes no kick at all.
  if (!HasSniperScope()) kick->TakeShot(AtEye * gunCam->fieldOfView);
}

Routine WeaponFeedback::HandleChargedFire() {
  // Settled before the waits below, so lowering the weapon meanwhile does not bring the clip back.
  const bool isShown = !IsScopedMarksman();
  if (!isShown) Start(As<Recoil>()->NudgeRecoil());
  if (chargeAnim.empty()) co_return;
  const Flag charging(isCharging);
  DetachReticle();
  // The request is cleared as it is read, so it counts for one shot. Without it, an empty weapon
  // reloads here if it is set to do so.
  const bool reloads = std::exchange(reloadAfterShot, false) || (ammo < 1 && onEmptyReload);
  co_await GunClipEnds();
  if (reloads && !isReloading) co_await Start(As<Reloading>()->Reload());
  // Waits again, as the reload may have left a clip running that the charge clip would cut off.
  co_await GunClipEnds();
  // A reload by stripper clip takes the place of the charge clip; after another reload the charge
  // clip still plays.
  const bool clipLoadCycles = reloads && useStripperClip;
  if (isShown && !clipLoadCycles) {
    PlayClip(chargeAnim);
    const auto action = ActiveEquipment::ACTIVEWEAPON->characteristics->action;
    if (!HasScope() && action == ReceiverType::BoltActionRifle) {
      Start(As<Sighting>()->SinkForBolt());
    }
  }
  co_await GunClipEnds();
  AttachReticle();
}

// ---- Sounds

void WeaponFeedback::PlayFireSound() {
  if (!fireSounds.fire || PlayerSettings::AUDIO_DISABLE_SFX) return;
  if (!fireSource_) fireSource_ = object->Get<SoundSource>();
  fireSource_->Hold(fireSounds.fire);
  fireSource_->volume = rangeGunVolume;
  fireSource_->Play();
}

void WeaponFeedback::PlayOnce(Shared<Sound> sound) {
  if (!sound || PlayerSettings::AUDIO_DISABLE_SFX) return;
  // Added at the first sound that needs it, and kept for those that follow.
  if (!audioSource_) audioSource_ = object->Add<SoundSource>();
  audioSource_->PlayOnce(sound);
}

void WeaponFeedback::TriggerMagazineSound(MagazineSound sound) { PlayOnce(SoundOf(sound)); }

void WeaponFeedback::RequestSlideSound(SlidePosition position) {
  if (position == SlidePosition::Extended) PlayOnce(soundSlideExtended);
  if (position == SlidePosition::Returned) PlayOnce(soundSlideReturned);
}

void WeaponFeedback::AttachSuppresor() {
  const int strength = ActiveEquipment::ACTIVEWEAPON->characteristics->ammunition->SuppressorStrength();
  Log::Info(" Suppressor Strength is {}", strength);
  // Takes the place of the weapon's own shot: a strength of 2 loads Audio/Supressor_2. If nothing
  // is loaded, PlayFireSound stays silent.
  fireSounds.fire = Resources::Load<Sound>(fmt::format("Audio/Supressor_{}", strength));
}

// ---- Flashes and cases

void WeaponFeedback::RequestMuzzleFlash() {
  if (psManager) psManager->EmitMuzzle();
}

void WeaponFeedback::RequestShellEjection() {
  const bool isMagnified = isSighted && HasSniperScope();  // it would fly over the scope's dark surround
  if (shellManager && !isMagnified) shellManager->EjectShell(ChamberState::Fired);
}
