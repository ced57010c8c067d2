/*
 * Turns requests for shots, slide, magazine and lid into clips on the weapon's model, found anew
 * through WEAPON at each call. Nearly all go through Play, which sets time and speed before it
 * starts a clip; a dragged slide is sampled instead, so that the finger sets the pace. Two
 * routines wait for the model to stand still before they move the barrel or change access to the
 * magazine.
 */
#include "simulator/weapon/WeaponClips.h"

#include "engine/Log.h"
#include "engine/animation/Animation.h"
#include "engine/math/Random.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "simulator/parts/LogicMagazine.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/rounds/WeaponAmmunition.h"
#include "simulator/view/WeaponFraming.h"
#include "simulator/weapon/WeaponKick.h"

namespace {

Ref<Animation> Clips() { return WeaponState::WEAPON->Get<Animation>(); }

bool IsAnimating() { return Clips()->IsPlaying(); }

// The state of a clip that the model has, or null, logged.
ClipState* StateOf(const std::string& name) {
  if (Clips()->Has(name)) return &Clips()->State(name);
  Log::Warning("{} has no clip \"{}\"", WeaponState::WEAPON->Name(), name);
  return nullptr;
}

// Share is the part of the clip at which to begin, from 0 to 1; a negative speed needs a start
// above 0.
void Play(const std::string& name, float share = 0, float speed = 1) {
  ClipState* clip = StateOf(name);
  if (!clip) return;
  clip->time = share * clip->Length();
  clip->speed = speed;
  Clips()->Play(name);
}

}  // namespace

void WeaponClips::PlayFireAnimation(FireAnimation kind) {
  if (kind == FireAnimation::EndFire) {
    if (hasMovingBarrel) Start(ResetMovingBarrel());
    loopStarted = false;
    return;
  }
  // A dry trigger sends no round, so it has no kick; other shots kick even when they have no clip.
  if (kind != FireAnimation::DryFire) Kick();
  const std::string& clip = kind == FireAnimation::DryFire ? animationFireDry
                            : kind == FireAnimation::EmptyFire
                                ? animationFireEmpty
                                : ClipOfShot(As<WeaponAmmunition>()->GetFireMode(), isStabilised);
  if (!clip.empty()) Play(clip);
}

void WeaponClips::Kick() {
  constexpr float Steadier = 0.5f;  // with each bipod or stock that is unfolded
  const auto kick = WEAPON->Get<WeaponKick>();
  if (!kick) return;
  const auto view = object->Get<WeaponFraming>();
  // Measured again at each shot, since parts may have been folded meanwhile. The margin comes off
  // both ends, which leaves the length of the weapon itself.
  kick->Reach(view->currentStart - WeaponFraming::Margin, view->currentEnd + WeaponFraming::Margin);
  // No stabiliser leaves the whole kick, one leaves 1 / 1.5 or two thirds, two leave half.
  kick->TakeShot(1 / (1 + Steadier * static_cast<float>(stabilisersActive)));
}

Routine WeaponClips::ResetMovingBarrel() {
  while (IsAnimating()) co_await NextFrame();
  // Only now, as a clip still running could move the barrel again.
  barrelTransform->SetLocalPosition(barrelResetTransform->LocalPosition());
}

// The first half of the clip pulls the slide, the second lets it return.
void WeaponClips::PlaySlideAnimationAtPosition(float position, bool slidingLeft) {
  // At position 0.4 a pull shows the clip at 0.2 and a return at 0.8; at 1 both meet in the
  // middle, so changing direction there makes no jump.
  const float share = slidingLeft ? position * 0.5f : 1 - position * 0.5f;
  if (const ClipState* clip = StateOf(animationSimCharge))
    Clips()->Sample(animationSimCharge, share * clip->Length());
}

// Goes on from the place on the returning half that matches the position, at double speed: from 1
// it starts at the middle.
void WeaponClips::AnimateLerpSlideReturn(float position) { Play(animationSimCharge, 1 - position * 0.5f, 2); }

void WeaponClips::StopAnimation() {
  if (!IsAnimating()) return;
  if (ClipState* clip = StateOf(animationSimCharge)) clip->enabled = false;
}

void WeaponClips::PlayFeedAnimation(SlidePosition destination) {
  Play(destination == SlidePosition::Returned ? animationFeedForward : animationFeedBack);
}

void WeaponClips::PlayStripReload() { Play(animationStripLoad); }

void WeaponClips::PlayReloadAnimation() {
  if (shellManager) shellManager->OnMagReload();
  // Without reload clips the size is 0, so whatever index comes out is turned down there and only
  // logged.
  RequestReloadAnimation(Random::Range(0, static_cast<int>(animationReloading.size())));
  if (controller_AmmoBelt) controller_AmmoBelt->AdjustBeltAmmo(defaultMagazineCapacity, true);
}

void WeaponClips::RequestReloadAnimation(int index) {
  if (index < 0 || index >= static_cast<int>(animationReloading.size())) {
    return Log::Info("Animation outside range");
  }
  Play(animationReloading[static_cast<size_t>(index)]);
}

void WeaponClips::PlayMagEjectAnimation() { Play(animationMagEject); }

void WeaponClips::PlayMagTiltAnimation(bool playForward) {
  // Backwards it has to start from the end, hence the share of 1.
  playForward ? Play(animationMagTilt) : Play(animationMagTilt, 1, -1);
}

void WeaponClips::ResetEjectAnimation() {
  if (!StateOf(animationMagTilt)) return;
  Clips()->Stop(animationMagTilt);
  Clips()->Sample(animationMagTilt, 0);
}

// It may turn round on the way.
void WeaponClips::PlayMagDetachAnimation(bool playForward) {
  const ClipState* clip = StateOf(animationMagDetach);
  if (!clip) return;
  // Read before Play overwrites the time. Turned back at 0.3, the clip runs from 0.3 down to its
  // start; at 0 there would be nothing left to run back, so it starts from the end.
  const float stands = clip->Progress();
  playForward ? Play(animationMagDetach, stands, 1.5f)
              : Play(animationMagDetach, stands == 0 ? 1 : stands, -1.5f);
}

Routine WeaponClips::PlayLidOpenAnimation() { return PlayLid(animationLidOpen, true); }

Routine WeaponClips::PlayLidCloseAnimation() { return PlayLid(animationLidClose, false); }

// The name is taken by value because the routine outlives the call, and a reference could dangle
// by then.
Routine WeaponClips::PlayLid(std::string clip, bool isOpen) {
  Play(clip);
  while (IsAnimating()) co_await NextFrame();
  // Access changes once the lid is still. If the model lacks the clip, that is logged and access
  // changes all the same.
  controller_magazine->SetMagazineAccess(isOpen);
}
