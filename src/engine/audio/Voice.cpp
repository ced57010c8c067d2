/*
 * Puts one sound on a source of the device and keeps it supplied. The constructor notes the sound
 * as awaited; Set looks whether it is ready, loads it, applies the settings and starts it, so Set
 * has to be called again and again. A long sound comes through a queue, which Set refills unless
 * paused. Without a source the settings go nowhere and the voice stays silent.
 */
#include "engine/audio/Voice.h"

#include <AL/al.h>

#include <algorithm>

#include "engine/audio/Distance.h"
#include "engine/audio/Reverberation.h"
#include "engine/audio/Sound.h"
#include "engine/audio/SoundOutput.h"
#include "engine/audio/SoundQueue.h"

namespace {

// The device's space is right-handed.
Vector3 Mirrored(Vector3 vector) { return {vector.x, vector.y, -vector.z}; }

ALint StateOf(unsigned source) {
  ALint state = AL_STOPPED;
  alGetSourcei(source, AL_SOURCE_STATE, &state);
  return state;
}

}  // namespace

Voice::Voice() = default;

Voice::Voice(Sound& sound, const Settings& settings) {
  if (SoundOutput::IsOpen()) awaited_ = &sound.NextTake();
  Set(settings);
}

void Voice::Load(const Sound& sound, bool positional) {
  // Clears an older error, so that the check below tells of this source alone.
  alGetError();
  alGenSources(1, &source_);
  if (alGetError() != AL_NO_ERROR) source_ = 0;
  if (!source_) return;
  // A queue keeps the sound's channels, but a place is heard with one channel only, so such a
  // sound goes in whole.
  if (SoundQueue::Suits(sound) && !(positional && sound.Channels() > 1)) {
    queue_ = std::make_unique<SoundQueue>(sound, source_);
  } else {
    alSourcei(source_, AL_BUFFER, static_cast<ALint>(SoundOutput::BufferOf(sound, positional)));
  }
  Reverberation::Answer(source_, sound.answered);
}

Voice::~Voice() {
  // Runs before `queue_` is destroyed: the device doesn't delete buffers that a source still
  // holds.
  if (source_ && SoundOutput::IsOpen()) alDeleteSources(1, &source_);
}

Voice::Voice(Voice&& other) noexcept
    : awaited_(std::exchange(other.awaited_, nullptr)),
      paused_(other.paused_),
      source_(std::exchange(other.source_, 0)),
      queue_(std::move(other.queue_)) {}
Voice& Voice::operator=(Voice&& other) noexcept {
  std::swap(awaited_, other.awaited_);
  std::swap(paused_, other.paused_);
  std::swap(source_, other.source_);
  std::swap(queue_, other.queue_);
  return *this;
}

void Voice::Set(const Settings& settings) {
  const bool begins = awaited_ && awaited_->IsReady();
  if (begins) Load(*std::exchange(awaited_, nullptr), settings.positional);
  if (!source_) return;
  constexpr float LowestPitch = 0.001f;  // the device knows no standstill
  const Vector3 place = settings.positional ? Mirrored(settings.place) : Zero;
  alSourcef(source_, AL_GAIN, std::max(settings.volume, 0.0f));
  alSourcef(source_, AL_PITCH, std::max(settings.pitch, LowestPitch));
  // A looping source would never be done with its queued buffers; for those, Refill starts over at
  // the first sample.
  alSourcei(source_, AL_LOOPING, settings.loops && !queue_);
  alSourcei(source_, AL_SOURCE_RELATIVE, !settings.positional);
  alSource3f(source_, AL_POSITION, place.x, place.y, place.z);
  Distance::FadeUntil(settings.maximumDistance, source_, settings.positional);
  // One loaded during a pause stays unstarted until Resume, which plays a source that is new
  // rather than stopped.
  if (paused_) return;
  const bool ranDry = queue_ && queue_->Refill(settings.loops);
  if (begins || ranDry) alSourcePlay(source_);
}

void Voice::Pause() {
  paused_ = true;
  if (source_) alSourcePause(source_);
}

void Voice::Resume() {
  paused_ = false;
  // What is over, or waits for more of a long sound, would begin anew.
  if (source_ && StateOf(source_) != AL_STOPPED) alSourcePlay(source_);
}

bool Voice::IsHeard() const { return source_ ? StateOf(source_) == AL_PLAYING : awaited_ != nullptr; }

void Voice::PlaceEars(Vector3 place, Vector3 forward, Vector3 up) {
  if (!SoundOutput::IsOpen()) return;
  const Vector3 position = Mirrored(place), at = Mirrored(forward), top = Mirrored(up);
  const float orientation[] = {at.x, at.y, at.z, top.x, top.y, top.z};
  alListener3f(AL_POSITION, position.x, position.y, position.z);
  alListenerfv(AL_ORIENTATION, orientation);
}
