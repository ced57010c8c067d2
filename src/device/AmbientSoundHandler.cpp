/*
 * Plays a surrounding sound or music as the player's settings allow, fading it in if asked.
 * FirstFrame settles the sound and its full volume, and SetAudioState can then be called again
 * whenever the settings change.
 */
#include "device/AmbientSoundHandler.h"

#include "engine/audio/SoundSource.h"
#include "engine/object/SceneObject.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

void AmbientSoundHandler::FirstFrame() {
  const auto source = object->Get<SoundSource>();
  // Read before any fade starts, because FadeIn overwrites it.
  volume_ = source->volume;
  if (modeSwapper && gameMode == GameFlow::CURRENTGAMEMODE) {
    source->Hold(Resources::Load<Sound>(soundToLoad));
  }
  SetAudioState();
}

void AmbientSoundHandler::SetAudioState() {
  const auto source = object->Get<SoundSource>();
  // An earlier fade would otherwise go on writing the volume beside the new one.
  fading_.Stop();
  source->Stop();
  if (isMusic ? PlayerSettings::AUDIO_DISABLE_MUSIC : PlayerSettings::AUDIO_DISABLE_SFX) return;
  source->Play();
  if (fadeInTime > 0) fading_ = Start(FadeIn());
}

Routine AmbientSoundHandler::FadeIn() {
  const float start = Time::now;
  const auto source = object->Get<SoundSource>();
  for (float passed = 0; passed < 1 && source;
       passed = (Time::now - start) / static_cast<float>(fadeInTime)) {
    source->volume = Lerp(0, volume_, passed);
    co_await NextFrame();
  }
  if (source) source->volume = volume_;
}
