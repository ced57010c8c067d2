/*
 * Finds the ready target nearest to the middle of the picture, within a threshold, and turns the
 * view towards it at a steady rate through ClampCameraRotation, whose bounds therefore hold here
 * too. Playbacks and challenge answers remove the component, and some modes switch it off.
 */
#include "range/controls/AimAssist.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/FirstPersonControls.h"
#include "range/replays/Recording.h"
#include "range/targets/TargetHandler.h"
#include "state/GameFlow.h"
#include "state/Tuning.h"

namespace {

constexpr float NearEnough = 0.001f;  // heights of the picture

}  // namespace

void AimAssist::Wake() {
  const bool isAnswer = Recording::PLAYBACK_isChallenge;  // to which nobody gets help
  if (Recording::PLAYBACK_isPlayback || isAnswer) Destroy(Ref<Component>(this));
}

void AimAssist::FirstFrame() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  const bool isWithout =
      mode == GameMode::MultiTargetRange || mode == GameMode::MarksmanRange || mode == GameMode::Zombie;
  if (isWithout || !Tuning::AIMASSISTENABLED) SetEnabled(false);
}

void AimAssist::EveryFrame() {
  const Ref<RangeState> range = Range();
  const Ref<Camera> eye = Camera::Main();
  if (!assistActive || !range || !eye) return;
  Vector2 locked{0, 0};  // from the middle, in heights of the picture
  // Starting at the threshold makes one comparison do for both: near enough at all, and nearer
  // than the last.
  float best = lockOnThreshold;
  for (const Ref<TargetHandler>& target : range->layout.liveTargets) {
    if (!target || !target->isReady) continue;
    const Vector3 seen = eye->WorldToViewport(target->targetCentre->Position());
    // Viewport x spans the width, so the aspect brings it to heights: at aspect 2, x = 0.51 is
    // 0.02 aside.
    const Vector2 aside{(seen.x - 0.5f) * eye->Aspect(), seen.y - 0.5f};
    if (seen.z <= 0 || glm::length(aside) >= best) continue;
    best = glm::length(aside);
    locked = aside;
  }
  // Comes before the return, so that without a target the crosshair goes back to its resting
  // place.
  if (reticleSnapToTarget) MoveReticle(locked);
  // An unchanged best means no target. The lower limit also keeps the division below away from
  // zero.
  if (best >= lockOnThreshold || best <= NearEnough) return;
  // locked / best has length 1, so distance doesn't change the speed: a force of 1 turns 0.04
  // degrees in a frame of 0.02 seconds.
  const Vector2 turn = locked / best * lockOnForce * 2.0f * Time::frame;
  ClampCameraRotation::TurnView(object, turn.x, -turn.y);
}

// The interface's picture is two units high.
void AimAssist::MoveReticle(Vector2 fromMiddle) const {
  const auto controls = object->Get<FirstPersonControls>();
  if (controls && controls->reticle) controls->reticle->SetPosition({Vector2(500, 0) + fromMiddle * 2.0f, 0});
}
