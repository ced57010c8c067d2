// Lets the player's steps be heard on the way between stages. The clips that carry the player along call it.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/object/Component.h"

enum class PlayerSounds { Running, Sliding, Breathing, Walking, Vaulting };

class PlayerAnimationEventHandler final : public Component {
 public:
  void Wake() override;

  void RequestLoopingSound(PlayerSounds soundType) { PlaySound(soundType, true); }
  void RequestSound(PlayerSounds soundType) { PlaySound(soundType, false); }
  void StopSound();

  HAS_OPERATIONS(PlayerAnimationEventHandler)

 private:
  void PlaySound(PlayerSounds soundType, bool looping);

  bool initialized_ = false;
  Shared<Sound> runningSound_, vaultingSound_, walkingSound_, slidingSound_;
};
