#include "engine/audio/SoundOutput.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alext.h>
#include <AL/efx.h>

#include <map>

#include "engine/Log.h"
#include "engine/audio/Place.h"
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
    for (size_t channel = 0; channel < channels; ++channel) sum += samples[i * channels + channel];
    mixed[i] = static_cast<std::int16_t>(sum / sound.Channels());
  }
  return mixed;
}

void Fill(unsigned buffer, ALenum format, const std::vector<std::int16_t>& samples, int samplesPerSecond) {
  alBufferData(buffer, format, samples.data(), static_cast<ALsizei>(samples.size() * sizeof(std::int16_t)),
               samplesPerSecond);
}

// Devices that take floats have no limiter unless asked: ten shots at once reach several times full scale.
std::vector<ALCint> WithLimiter(const ALCint* attributes) {
  std::vector<ALCint> all;
  for (; attributes && *attributes; attributes += 2) all.insert(all.end(), {attributes[0], attributes[1]});
  all.insert(all.end(), {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0});
  return all;
}

}  // namespace

bool SoundOutput::Open() { return Open(alcOpenDevice(nullptr), nullptr); }

bool SoundOutput::Open(ALCdevice* device, const ALCint* attributes) {
  Close();
  context = device ? alcCreateContext(device, WithLimiter(attributes).data()) : nullptr;
  if (!context) {
    if (device) alcCloseDevice(device);
    Log::Warning("No sound can be heard: there is no device for it");
    return false;
  }
  alcMakeContextCurrent(context);
  alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED);
  alGetError();
  alGenAuxiliaryEffectSlots(1, &placeSlot);
  if (alGetError() != AL_NO_ERROR) placeSlot = 0;
  if (present) Enter(*present);
  return true;
}

void SoundOutput::Close() {
  if (!context) return;
  ALCdevice* device = alcGetContextsDevice(context);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
  context = nullptr;
  placeSlot = 0;
  AllBuffers().clear();
}

unsigned SoundOutput::BufferOf(const Sound& sound, bool oneChannel) {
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

void SoundOutput::Enter(const Place& place) {
  present = &place;
  if (!placeSlot) return;
  ALuint effect = 0;
  alGenEffects(1, &effect);
  alEffecti(effect, AL_EFFECT_TYPE, AL_EFFECT_EAXREVERB);
  const struct {
    ALenum property;
    float value;
  } settings[] = {
      {AL_EAXREVERB_DENSITY, 1},
      {AL_EAXREVERB_DIFFUSION, place.spread},
      {AL_EAXREVERB_GAIN, 1},
      {AL_EAXREVERB_GAINHF, place.air},
      {AL_EAXREVERB_DECAY_TIME, place.ring},
      {AL_EAXREVERB_DECAY_HFRATIO, place.bright},
      {AL_EAXREVERB_DECAY_LFRATIO, place.deep},
      {AL_EAXREVERB_REFLECTIONS_GAIN, place.walls},
      {AL_EAXREVERB_REFLECTIONS_DELAY, place.nearest},
      {AL_EAXREVERB_LATE_REVERB_GAIN, place.wash},
      {AL_EAXREVERB_LATE_REVERB_DELAY, place.nearest},
      {AL_EAXREVERB_ECHO_DEPTH, place.echo},
      {AL_EAXREVERB_ECHO_TIME, place.every},
  };
  for (const auto& [property, value] : settings) alEffectf(effect, property, value);
  alAuxiliaryEffectSloti(placeSlot, AL_EFFECTSLOT_EFFECT, static_cast<ALint>(effect));
  alDeleteEffects(1, &effect);
}

void SoundOutput::LetPlaceAnswer(unsigned source, float share) {
  if (!placeSlot || share <= 0) return;
  ALuint filter = 0;  // the source keeps what it says now
  alGenFilters(1, &filter);
  alFilteri(filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
  alFilterf(filter, AL_LOWPASS_GAIN, share);
  alSource3i(source, AL_AUXILIARY_SEND_FILTER, static_cast<ALint>(placeSlot), 0, static_cast<ALint>(filter));
  alDeleteFilters(1, &filter);
}
