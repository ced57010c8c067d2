/*
 * Runs a zombie's behaviour as routines side by side: legs, groans, and a check of whether it can
 * reach the player. The long ones look at isReady again after each wait, so dropping the target
 * ends them without a call. The clip on the parent carries the zombie along its path, and its end
 * tells both the legs and the check that it has arrived. Blows take health in PollDistance, while
 * ZombieHit only shows them.
 */
#include "range/targets/ZombieTarget.h"

#include "device/AudioHandler.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range/RangeState.h"
#include "range/display/ScoreFeed.h"
#include "state/GameFlow.h"

void ZombieTarget::FindVoice() {
  moan_ = Resources::Load<Sound>(fmt::format("Audio/Zombie_Noise{}", Random::Range(1, 12)));
  scream_ = Resources::Load<Sound>(fmt::format("Audio/Zombie_Runner{}", Random::Range(1, 3)));
}

Ref<Animation> ZombieTarget::Walk() const {
  if (GameFlow::CURRENTGAMEMODE != GameMode::Zombie || !object->Parent()) return nullptr;
  return object->Parent()->Get<Animation>();
}

void ZombieTarget::Groan() const {
  AudioHandler::PlaySoundAtPoint(object->Position(), zombieRunner ? scream_ : moan_);
}

// The clips of walking last a second for each metre. Whoever has arrived claws.
Routine ZombieTarget::MoveLegs() {
  const std::string_view gait = zombieRunner ? "ZombieRun" : "ZombieWalk";
  if (!targetAnim->Play(gait)) co_return;
  // The clip stands still and its time is set by hand below, so that the feet keep to the ground
  // covered.
  targetAnim->State(gait).speed = 0;
  Vector3 last = object->Position();
  // Without a path to walk, the loop is skipped and it claws at once.
  for (auto walk = Walk(); walk && walk->IsPlaying();) {
    co_await NextFrame();
    if (!isReady) co_return;
    const Vector3 place = object->Position();
    ClipState& steps = targetAnim->State(gait);
    // A frame that covers 0.02 metres moves the clip on by 0.02 seconds. In a clip of 1.2 seconds,
    // 1.19 then wraps to 0.01.
    steps.time = Repeat(steps.time + glm::distance(place, last), steps.Length());
    last = place;
  }
  targetAnim->Play("ZombieClaw");
}

Routine ZombieTarget::MakeGroans() {
  constexpr float Soonest = 2, Latest = 12;  // seconds
  if (zombieRunner) Groan();
  while (isReady) {
    co_await Seconds(Random::Range(Soonest, Latest));
    // It may have dropped during the wait, which can last twelve seconds.
    if (isReady) Groan();
  }
}

Routine ZombieTarget::MoanWhenHit() {
  if (!HasVoice() || Random::Range(0, 3) != 1) co_return;
  co_await Seconds(Random::Range(0.1f, 0.5f));
  if (isReady) AudioHandler::PlaySoundAtPoint(object->Position(), moan_);
}

Routine ZombieTarget::PollDistance() {
  constexpr float Every = 0.5f;  // seconds
  constexpr float Reach = 3;     // metres
  co_await Seconds(Every);
  while (isReady) {
    const auto range = Range();
    const auto camera = Camera::Main();
    // This ends the check for good, so a run that becomes active later needs it started again.
    if (!camera || !range->run.rangeIsActive) co_return;
    const auto walk = Walk();
    // A zombie without a path counts as arrived, and then hurts the player from any distance.
    const bool hasArrived = !walk || !walk->IsPlaying();
    if (hasArrived || glm::distance(camera->object->Position(), object->Position()) < Reach) {
      // Taken before ZombieHit starts, which therefore sees the new health and doesn't show the
      // blow that used it up.
      range->run.playerHealth -= RangeEvent::zombieDamage;
      Start(ZombieHit());
    }
    co_await Seconds(Every);
  }
}

Routine ZombieTarget::ZombieHit() {
  constexpr float Between = 1.25f;  // seconds
  const auto range = Range();
  // Blows come every half second, but after one is shown the next 1.25 seconds stay without a
  // scratch. Of those at 0, 0.5, 1 and 1.5 seconds, the first and the last are shown.
  if (hasJustClawed_ || range->run.playerHealth <= 0) co_return;
  hasJustClawed_ = true;
  scratch_ =
      Instantiate(Resources::LoadTemplate("RangeTargets/Zombie_Scratch"), range->layout.zombieScratchParent);
  if (const auto feed = Menu<ScoreFeed>()) feed->ScreenFlash();
  AudioHandler::PlaySound(AudioHandler::aUIPlayerDamaged);
  co_await NextFrame();
  co_await Seconds(Between);
  hasJustClawed_ = false;
}

void ZombieTarget::VanishClaws() {
  if (scratch_) Destroy(scratch_);
}
