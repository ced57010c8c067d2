/*
 * Moves a hanging target along z between the firing line and the distance of the current level.
 * The level and isTargetForward say where it belongs, Destination turns them into a z, and Move
 * replaces the running routine by one that heads there. Carry is the exception: it sets a new
 * target in place at once.
 */
#include "range/AlleyConveyor.h"

#include "device/AudioHandler.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "range/display/SimpleRangePanel.h"
#include "state/PlayerSettings.h"

namespace {

constexpr int Levels = 7, LevelLength = 5;  // metres
constexpr float FiringLine = -0.6f;         // z
constexpr float Speed = 4;                  // metres a second

}  // namespace

void AlleyConveyor::Carry(Ref<SceneObject> target) {
  move_.Stop();  // of the one before
  playerTarget = target;
  isTargetForward = false;
  target->SetPosition(WithZ(target->Position(), Destination()));
  ShowDistance();
}

void AlleyConveyor::ShowDistance() const {
  Menu<SimpleRangePanel>()->SetRangeDistance(currentTargetLevel * LevelLength);
}

float AlleyConveyor::Destination() const {
  // Level 3 hangs at z = -15.
  return isTargetForward ? FiringLine : static_cast<float>(-LevelLength * currentTargetLevel);
}

void AlleyConveyor::TargetRangeButton() {
  Menu<SimpleRangePanel>()->ToggleTargetRecieve(isTargetForward);
  isTargetForward = !isTargetForward;
  Move();
}

void AlleyConveyor::MovePaperTargetPosition(bool moveUp) {
  currentTargetLevel += moveUp ? 1 : -1;
  // Wraps round at both ends: up from 7 gives 8 and so 1, down from 1 gives 0 and so 7.
  if (currentTargetLevel > Levels) currentTargetLevel = 1;
  if (currentTargetLevel < 1) currentTargetLevel = Levels;
  ShowDistance();
  // A target at the firing line stays there, and takes the new distance when it is sent out.
  if (!isTargetForward) Move();
}

void AlleyConveyor::Move() {
  if (!playerTarget) return;
  // The old routine has to end first, or two would pull at the target.
  move_.Stop();
  StopConveyor();
  move_ = Start(MoveAlleyTarget(Destination()));
}

Routine AlleyConveyor::MoveAlleyTarget(float destination) {
  if (!alleyAudioSource) {
    alleyAudioSource = playerTarget->Add<SoundSource>();
    alleyAudioSource->loops = alleyAudioSource->positional = true;
    alleyAudioSource->maximumDistance = 25;
    alleyAudioSource->Hold(Resources::Load<Sound>("RangeAudio/Conveyor_Loop"));
  }
  co_await NextFrame();
  // The target may have gone during the frame.
  if (!playerTarget) co_return;
  if (!PlayerSettings::AUDIO_DISABLE_SFX) {
    alleyAudioSource->Play();
    AudioHandler::PlaySoundAtPoint(playerTarget->Position(),
                                   Resources::Load<Sound>("RangeAudio/Conveyor_Start"));
  }
  while (playerTarget) {
    const Vector3 place = playerTarget->Position();
    // With a frame of 0.02 s this is a step of 8 cm; the last one ends at the destination.
    playerTarget->SetPosition(WithZ(place, MoveTowards(place.z, destination, Speed * Time::frame)));
    if (AboutEqual(playerTarget->Position().z, destination)) break;
    co_await NextFrame();
  }
  StopConveyor();
}

void AlleyConveyor::StopConveyor() {
  if (!alleyAudioSource || !alleyAudioSource->IsPlaying()) return;
  alleyAudioSource->Stop();
  AudioHandler::PlaySoundAtPoint(playerTarget->Position(),
                                 Resources::Load<Sound>("RangeAudio/Conveyor_Stop"));
}
