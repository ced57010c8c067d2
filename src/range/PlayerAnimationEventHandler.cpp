/*
 * Plays the sounds of the player's movement through the one player source that AudioHandler holds.
 * Wake loads the sounds and sets up that source in an action range only; in other modes
 * initialized_ stays false and requests for sound do nothing. Since the source is shared, a new
 * request replaces the clip and the looping of the one before.
 */
#include "range/PlayerAnimationEventHandler.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/resources/Resources.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

void PlayerAnimationEventHandler::Wake() {
  if (GameFlow::CURRENTGAMEMODE != GameMode::ActionRange) return;
  runningSound_ = Resources::Load<Sound>("Audio/RunningLoop");
  vaultingSound_ = Resources::Load<Sound>("Audio/Vaulting");
  walkingSound_ = Resources::Load<Sound>("Audio/WalkingLoop");
  slidingSound_ = Resources::Load<Sound>("Audio/Sliding");
  initialized_ = AudioHandler::InitPlayerAudioSource(object);
}

void PlayerAnimationEventHandler::PlaySound(PlayerSounds soundType, bool looping) {
  if (!initialized_ || !AudioHandler::audioSourcePlayer) return;
  const auto sound = [&]() -> const Shared<Sound>& {
    switch (soundType) {
      case PlayerSounds::Sliding:
        return slidingSound_;
      case PlayerSounds::Walking:
        return walkingSound_;
      case PlayerSounds::Vaulting:
        return vaultingSound_;
      // Breathing has no sound of its own, so it ends up here with Running.
      default:
        return runningSound_;
    }
  }();
  if (!sound) return;
  AudioHandler::audioSourcePlayer->loops = looping;
  AudioHandler::audioSourcePlayer->Hold(sound);
  // With effects switched off, the source still takes the clip and the looping; only the start is
  // left out.
  if (!PlayerSettings::AUDIO_DISABLE_SFX) AudioHandler::audioSourcePlayer->Play();
}

void PlayerAnimationEventHandler::StopSound() {
  if (AudioHandler::audioSourcePlayer) AudioHandler::audioSourcePlayer->Stop();
}

OPERATIONS(PlayerAnimationEventHandler, RequestLoopingSound, RequestSound, StopSound)
