/*
 * Opens and closes the output device and gives each sound a buffer on it. Open replaces the device
 * that was there, asks for a limiter, and prepares Distance and Reverberation once the new context
 * is current. BufferOf uploads a sound once and finds it again by its address and form; Forget
 * removes it when the sound dies, and Close forgets all of them.
 */
#include "engine/audio/SoundOutput.h"

#include <AL/al.h>
#include <fcntl.h>
#include <unistd.h>

#include <map>

#include "engine/Log.h"
#include "engine/audio/Distance.h"
#include "engine/audio/Reverberation.h"
#include "engine/audio/Sound.h"

namespace {

struct Key {
  const Sound* sound;
  bool oneChannel;
  auto operator<=>(const Key&) const = default;
};
using Buffers = std::map<Key, unsigned>;

// Never freed, since sounds of the whole program may outlive everything else.
Buffers& AllBuffers() {
  static auto* all = new Buffers;
  return *all;
}

std::vector<std::int16_t> MixedToOneChannel(const Sound& sound) {
  const auto& samples = sound.Samples();
  const auto channels = static_cast<size_t>(sound.Channels());
  std::vector<std::int16_t> mixed(samples.size() / channels);
  for (size_t i = 0; i < mixed.size(); ++i) {
    int sum = 0;
    // 30000 and 20000 add up to 50000, too much for 16 bits but not for sum; their average of
    // 25000 fits again.
    for (size_t channel = 0; channel < channels; ++channel) sum += samples[i * channels + channel];
    mixed[i] = static_cast<std::int16_t>(sum / sound.Channels());
  }
  return mixed;
}

// Devices that take floats have no limiter unless asked: ten shots at once reach several times full scale.
std::vector<ALCint> WithLimiter(const ALCint* attributes) {
  std::vector<ALCint> all;
  // Attributes come in pairs up to a 0. That 0 isn't copied, or the limiter behind it would go
  // unread.
  for (; attributes && *attributes; attributes += 2) all.insert(all.end(), {attributes[0], attributes[1]});
  all.insert(all.end(), {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0});
  return all;
}

void Fill(unsigned buffer, ALenum format, const std::vector<std::int16_t>& samples, int samplesPerSecond) {
  alBufferData(buffer, format, samples.data(), static_cast<ALsizei>(samples.size() * sizeof(std::int16_t)),
               samplesPerSecond);
}

// The system's sound libraries tell the terminal at length what they tried.
class QuietTerminal {
 public:
  QuietTerminal() {
    const int nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
    dup2(nowhere, STDERR_FILENO);
    close(nowhere);
  }
  ~QuietTerminal() {
    dup2(terminal_, STDERR_FILENO);
    close(terminal_);
  }
  QuietTerminal(const QuietTerminal&) = delete;

 private:
  // Runs before the constructor's body, so it copies the real terminal and not /dev/null.
  int terminal_ = fcntl(STDERR_FILENO, F_DUPFD_CLOEXEC, 0);
};

}  // namespace

bool SoundOutput::Open() {
  const auto open = [] {
    const QuietTerminal quiet;
    return alcOpenDevice(nullptr);
  };
  return Open(open(), nullptr);
}

bool SoundOutput::Open(ALCdevice* device, const ALCint* attributes) {
  Close();
  context = device ? alcCreateContext(device, WithLimiter(attributes).data()) : nullptr;
  if (!context) {
    // The device is taken over with the call, even when no context can be made for it.
    if (device) alcCloseDevice(device);
    Log::Warning("No sound can be heard: there is no device for it");
    return false;
  }
  alcMakeContextCurrent(context);
  Distance::SetUp();
  Reverberation::Open();
  return true;
}

void SoundOutput::Close() {
  if (!context) return;
  // Asked before the context is destroyed, since the device is known only through it.
  ALCdevice* device = alcGetContextsDevice(context);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
  context = nullptr;
  Reverberation::Close();
  // The buffers went with the device; their numbers would mean nothing on the next one.
  AllBuffers().clear();
}

unsigned SoundOutput::BufferOf(const Sound& sound, bool oneChannel) {
  // Beyond two channels there is only the mixed form, so both requests share one key and one
  // buffer.
  const auto [place, isNew] = AllBuffers().try_emplace({&sound, oneChannel || sound.Channels() > 2});
  if (!isNew) return place->second;
  alGenBuffers(1, &place->second);
  if (sound.Channels() > 1 && place->first.oneChannel) {
    Fill(place->second, AL_FORMAT_MONO16, MixedToOneChannel(sound), sound.SamplesPerSecond());
  } else {
    Fill(place->second, sound.Channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, sound.Samples(),
         sound.SamplesPerSecond());
  }
  return place->second;
}

void SoundOutput::Forget(const Sound& sound) {
  for (const bool oneChannel : {false, true}) {
    const auto found = AllBuffers().find({&sound, oneChannel});
    if (found == AllBuffers().end()) continue;
    alDeleteBuffers(1, &found->second);
    AllBuffers().erase(found);
  }
}
