#include "engine/audio/Sound.h"

#include <SDL.h>
#define STB_VORBIS_HEADER_ONLY
#include <stb/stb_vorbis.h>

#include <algorithm>
#include <cstdlib>
#include <numbers>
#include <stdexcept>

#include "engine/audio/SoundOutput.h"
#include "engine/math/Numbers.h"

namespace {

Shared<Sound> FromWav(const std::string& path) {
  SDL_AudioSpec recorded;
  Uint8* bytes = nullptr;
  Uint32 size = 0;
  if (!SDL_LoadWAV(path.c_str(), &recorded, &bytes, &size)) return nullptr;
  const std::unique_ptr<Uint8, decltype(&SDL_FreeWAV)> file(bytes, SDL_FreeWAV);
  const std::unique_ptr<SDL_AudioStream, decltype(&SDL_FreeAudioStream)> stream(
      SDL_NewAudioStream(recorded.format, recorded.channels, recorded.freq, AUDIO_S16SYS, recorded.channels,
                         recorded.freq),
      SDL_FreeAudioStream);
  if (!stream || SDL_AudioStreamPut(stream.get(), bytes, static_cast<int>(size)) != 0) return nullptr;
  SDL_AudioStreamFlush(stream.get());
  const int available = SDL_AudioStreamAvailable(stream.get());
  std::vector<std::int16_t> samples(static_cast<size_t>(available) / sizeof(std::int16_t));
  SDL_AudioStreamGet(stream.get(), samples.data(), available);
  return Shared<Sound>::Make(std::move(samples), recorded.channels, recorded.freq);
}

Shared<Sound> FromOgg(const std::string& path) {
  int channels = 0, samplesPerSecond = 0;
  short* decoded = nullptr;
  const int length = stb_vorbis_decode_filename(path.c_str(), &channels, &samplesPerSecond, &decoded);
  const std::unique_ptr<short, decltype(&std::free)> memory(decoded, std::free);
  if (length < 0 || channels < 1 || samplesPerSecond < 1) return nullptr;
  return Shared<Sound>::Make(std::vector<std::int16_t>(decoded, decoded + length * channels), channels,
                             samplesPerSecond);
}

}  // namespace

Sound::Sound(std::vector<std::int16_t> samples, int channels, int samplesPerSecond)
    : samples_(std::move(samples)), channels_(channels), samplesPerSecond_(samplesPerSecond) {
  if (channels < 1 || samplesPerSecond < 1) throw std::invalid_argument("a sound without channels or rate");
}

Sound::~Sound() { SoundOutput::Forget(*this); }

Shared<Sound> Sound::FromFile(const std::string& path) {
  const Shared<Sound> wav = FromWav(path);
  return wav ? wav : FromOgg(path);
}

Shared<Sound> Sound::Tone(float hertz, float seconds) {
  constexpr int SamplesPerSecond = 22050;
  constexpr float Loudness = 8000;  // a quarter of the range
  constexpr float Ramp = 100;       // samples over which it swells and fades, or it would click
  std::vector<std::int16_t> samples(
      static_cast<size_t>(std::max(RoundHalfEven(seconds * SamplesPerSecond), 0)));
  for (size_t i = 0; i < samples.size(); ++i) {
    const float toNearerEnd = static_cast<float>(std::min(i, samples.size() - i));
    const double turns = static_cast<double>(i) * hertz / SamplesPerSecond;
    const double wave = std::sin(2 * std::numbers::pi * turns) * std::min(toNearerEnd / Ramp, 1.0f);
    samples[i] = static_cast<std::int16_t>(RoundHalfEven(wave * Loudness));
  }
  return Shared<Sound>::Make(std::move(samples), 1, SamplesPerSecond);
}

void Sound::AddTakes(int number, std::function<Shared<Sound>(int take)> record) {
  takes_.resize(static_cast<size_t>(number));
  record_ = std::move(record);
}

const Sound& Sound::NextTake() {
  const size_t number = std::exchange(nextTake_, (nextTake_ + 1) % (takes_.size() + 1));
  if (number == 0) return *this;
  Shared<Sound>& take = takes_[number - 1];
  if (!take) take = record_(static_cast<int>(number));
  return *take;
}

float Sound::Length() const {
  return static_cast<float>(static_cast<double>(samples_.size()) / channels_ / samplesPerSecond_);
}
