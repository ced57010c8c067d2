/*
 * Plays one-shot sounds by handing each to the next of the weapon's sound sources. GenerateAudio
 * collects the sources and has to run first, since until then Play finds none and stays silent.
 * Both public ways of playing end in Play, which takes its source from GetAudioSource.
 */
#include "simulator/weapon/WeaponSoundPlayer.h"

#include "engine/math/Random.h"
#include "engine/time/Time.h"
#include "simulator/weapon/WeaponState.h"
#include "state/PlayerSettings.h"

void WeaponSoundPlayer::GenerateAudio() { audioSources = WeaponState::WEAPON->GetAll<SoundSource>(); }

Ref<SoundSource> WeaponSoundPlayer::GetAudioSource() {
  if (audioSources.empty()) return nullptr;
  // Advances before reading, so three sources are used in the order 1, 2, 0, 1.
  audioCurrentSource = (audioCurrentSource + 1) % static_cast<int>(audioSources.size());
  const Ref<SoundSource>& source = audioSources[static_cast<size_t>(audioCurrentSource)];
  if (source) source->pitch = 1;
  return source;
}

void WeaponSoundPlayer::PlaySoundWithPitchShift(Shared<Sound> sound, float pitchDeviation) {
  Play(std::move(sound), Random::Range(1 - pitchDeviation, 1 + pitchDeviation));
}

void WeaponSoundPlayer::Play(Shared<Sound> sound, float pitch) {
  if (PlayerSettings::AUDIO_DISABLE_SFX) return;
  const Ref<SoundSource> source = GetAudioSource();
  if (!source) return;
  // In slow motion a pitch of 1 becomes 0.7 with the default modifier.
  source->pitch = Time::scale < 1 ? pitch * slowMotionModifier : pitch;
  if (!sound) return;
  source->Hold(std::move(sound));
  source->Play();
}
