// Plays a weapon's sounds on its sources in turn, so that none cuts another off.
#pragma once

#include <vector>

#include "engine/audio/SoundSource.h"
#include "simulator/SimLinks.h"

class WeaponSoundPlayer : public virtual SimLinks {
 public:
  std::vector<Ref<SoundSource>> audioSources;
  int audioCurrentSource = 0;
  float slowMotionModifier = 0.7f;  // of the pitch

  void GenerateAudio();
  Ref<SoundSource> GetAudioSource();  // the next one, or none when the weapon has none
  void PlaySound(Shared<Sound> sound) { Play(std::move(sound), 1); }
  void PlaySoundWithPitchShift(Shared<Sound> sound, float pitchDeviation);

 private:
  void Play(Shared<Sound> sound, float pitch);
};
