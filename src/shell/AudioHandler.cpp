/*
 * Answers calls for sound and music by passing the called function's own name to NotBuilt. No
 * argument is used and no field is read or written here, so these bodies ask for no order of calls
 * among themselves. The two routines have nothing but co_return after the report, and the one
 * function with a result returns false.
 */
#include "shell/AudioHandler.h"

#include "engine/Log.h"

// The parameter has no name because the body doesn't use it; the type alone is enough to match the
// declaration.
void AudioHandler::PlayUISound(Shared<Sound>) { NotBuilt("AudioHandler::PlayUISound"); }

// The co_return makes this a coroutine. Without it the body would be a plain function that had to
// return a Routine by itself.
Routine AudioHandler::PlayBGMThenContinue(Shared<Sound>, Shared<Sound>) {
  NotBuilt("AudioHandler::PlayBGMThenContinue");
  co_return;
}

// The reported name is a plain string, so renaming a function means changing it here too.
void AudioHandler::InitUISFX() { NotBuilt("AudioHandler::InitUISFX"); }

void AudioHandler::InitAudoSourcePool() { NotBuilt("AudioHandler::InitAudoSourcePool"); }

void AudioHandler::InitAudioListener() { NotBuilt("AudioHandler::InitAudioListener"); }

void AudioHandler::MakeAudioListener() { NotBuilt("AudioHandler::MakeAudioListener"); }

void AudioHandler::KillAudioListener() { NotBuilt("AudioHandler::KillAudioListener"); }

// Takes the sound by value, so the coroutine holds its own copy and doesn't depend on a variable
// of the caller.
Routine AudioHandler::WaitAndPlaySound(Shared<Sound> playSound) {
  NotBuilt("AudioHandler::WaitAndPlaySound");
  co_return;
}

void AudioHandler::PlayBGM(Shared<Sound> playMusic) { NotBuilt("AudioHandler::PlayBGM"); }

void AudioHandler::PlayBGMOnce(Shared<Sound> playMusic) { NotBuilt("AudioHandler::PlayBGMOnce"); }

void AudioHandler::StopBGM() { NotBuilt("AudioHandler::StopBGM"); }

void AudioHandler::PauseBGM() { NotBuilt("AudioHandler::PauseBGM"); }

void AudioHandler::ResumeBGM() { NotBuilt("AudioHandler::ResumeBGM"); }

void AudioHandler::SwitchPacks() { NotBuilt("AudioHandler::SwitchPacks"); }

void AudioHandler::PlayInRangeMusic() { NotBuilt("AudioHandler::PlayInRangeMusic"); }

void AudioHandler::PlaySoundAtPoint(Vector3 soundPos, Shared<Sound> soundClip) {
  NotBuilt("AudioHandler::PlaySoundAtPoint");
}

void AudioHandler::ClearAudio() { NotBuilt("AudioHandler::ClearAudio"); }

void AudioHandler::ReleasePool() { NotBuilt("AudioHandler::ReleasePool"); }

// The empty braces give false, which is what a caller that tests the result gets.
bool AudioHandler::InitPlayerAudioSource(Ref<SceneObject> fpsRig) {
  NotBuilt("AudioHandler::InitPlayerAudioSource");
  return {};
}

void AudioHandler::MenuPause() { NotBuilt("AudioHandler::MenuPause"); }

void AudioHandler::MenuResume() { NotBuilt("AudioHandler::MenuResume"); }

void AudioHandler::LoadAnnounce(Announcement msg) { NotBuilt("AudioHandler::LoadAnnounce"); }

void AudioHandler::LoadAmbientSounds() { NotBuilt("AudioHandler::LoadAmbientSounds"); }

void AudioHandler::DestroyAmbientsounds() { NotBuilt("AudioHandler::DestroyAmbientsounds"); }

void AudioHandler::UpdateAudioSources() { NotBuilt("AudioHandler::UpdateAudioSources"); }
