/*
 * Keeps a source fed with a small set of buffers that go round. A buffer is either queued at the
 * source or in `free_`: Refill takes back those that were played, Fill loads one with the next
 * second of samples from `next_` on, and it is queued again. The source has to outlive none of
 * this, but must be gone before the buffers are deleted.
 */
#include "engine/audio/SoundQueue.h"

#include <AL/al.h>

#include <algorithm>

#include "engine/audio/Sound.h"
#include "engine/audio/SoundOutput.h"

namespace {

constexpr size_t SecondsAhead = 6;

size_t SamplesInSecond(const Sound& sound) {
  return static_cast<size_t>(sound.Channels() * sound.SamplesPerSecond());
}

}  // namespace

bool SoundQueue::Suits(const Sound& sound) {
  // Eight seconds or less go in one piece. In stereo at 44100 a second that is 705600 samples,
  // both channels counted.
  return sound.Channels() <= 2 && sound.Samples().size() > (SecondsAhead + 2) * SamplesInSecond(sound);
}

SoundQueue::SoundQueue(const Sound& sound, unsigned source)
    : sound_(&sound), source_(source), all_(SecondsAhead) {
  alGenBuffers(static_cast<ALsizei>(all_.size()), all_.data());
  free_ = all_;
}

SoundQueue::~SoundQueue() {
  if (SoundOutput::IsOpen()) alDeleteBuffers(static_cast<ALsizei>(all_.size()), all_.data());
}

bool SoundQueue::Refill(bool loops) {
  ALint state = 0, played = 0;
  alGetSourcei(source_, AL_SOURCE_STATE, &state);
  alGetSourcei(source_, AL_BUFFERS_PROCESSED, &played);
  const size_t before = free_.size();
  free_.resize(before + static_cast<size_t>(played));
  alSourceUnqueueBuffers(source_, played, free_.data() + before);
  bool isFed = false;
  while (!free_.empty() && Fill(free_.back(), loops)) {
    alSourceQueueBuffers(source_, 1, &free_.back());
    free_.pop_back();
    isFed = true;
  }
  // A new source is in its initial state, not stopped, so its first filling gives false and the
  // caller starts it.
  return isFed && state == AL_STOPPED;
}

// With the next second. False at the end.
bool SoundQueue::Fill(unsigned buffer, bool loops) {
  const auto& samples = sound_->Samples();
  if (next_ == samples.size()) {
    if (!loops) return false;
    next_ = 0;
  }
  const size_t taken = std::min(SamplesInSecond(*sound_), samples.size() - next_);
  alBufferData(buffer, sound_->Channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16,
               samples.data() + next_, static_cast<ALsizei>(taken * sizeof(std::int16_t)),
               sound_->SamplesPerSecond());
  next_ += taken;
  return true;
}
