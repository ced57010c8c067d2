/*
 * Each method reports its own qualified name to NotBuilt and ignores the sound and pitch it is
 * given; GetAudioSource then returns an empty reference.
 */
#include "simulator/WeaponSoundPlayer.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponSoundPlayer::GenerateAudio() { NotBuilt("WeaponSoundPlayer::GenerateAudio"); }

Ref<SoundSource> WeaponSoundPlayer::GetAudioSource() {
  NotBuilt("WeaponSoundPlayer::GetAudioSource");
  return {};
}

void WeaponSoundPlayer::PlaySound(Shared<Sound>) { NotBuilt("WeaponSoundPlayer::PlaySound"); }

void WeaponSoundPlayer::PlaySoundWithPitchShift(Shared<Sound>, float) {
  NotBuilt("WeaponSoundPlayer::PlaySoundWithPitchShift");
}
