/*
 * Gets samples from files, tones or recorders and hands them out as 16 bits with their channels
 * and rate. What a recorder makes stays in recording_ until Samples first fetches it into
 * samples_; Length goes the same way unless the length is known beforehand. Repetitions go through
 * NextTake, which has the following take made while it returns the present one.
 */
#include "engine/audio/Sound.h"

#include <SDL.h>
#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <array>
#include <cstdio>
#include <numbers>
#include <stdexcept>

#include "engine/audio/SoundOutput.h"
#include "engine/math/Numbers.h"
#include "engine/platform/Processors.h"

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
  // Without the flush the converter may hold back the last samples.
  SDL_AudioStreamFlush(stream.get());
  const int available = SDL_AudioStreamAvailable(stream.get());
  std::vector<std::int16_t> samples(static_cast<size_t>(available) / sizeof(std::int16_t));
  SDL_AudioStreamGet(stream.get(), samples.data(), available);
  return Shared<Sound>::Make(std::move(samples), recorded.channels, recorded.freq);
}

constexpr size_t MostSamples = 100'000'000;  // 19 minutes in two channels

Shared<Sound> FromOgg(const std::string& path) {
  const std::unique_ptr<std::FILE, decltype(&std::fclose)> source(std::fopen(path.c_str(), "rbe"),
                                                                  std::fclose);
  if (!source) return nullptr;
  // From the beginning to the end only: looking for the end of an odd file, the library loses memory.
  const ov_callbacks reading{.read_func = [](void* to, size_t size, size_t count, void* from) {
    return std::fread(to, size, count, static_cast<std::FILE*>(from));
  }};
  OggVorbis_File file;
  if (ov_open_callbacks(source.get(), &file, nullptr, 0, reading) != 0) return nullptr;
  // Destroyed before source, while the file is still open. The callbacks have no close function,
  // so closing the file is left to source.
  const std::unique_ptr<OggVorbis_File, decltype(&ov_clear)> closing(&file, ov_clear);
  const vorbis_info format = *ov_info(&file, 0);
  std::vector<std::int16_t> samples;
  std::array<std::int16_t, 4096> part;
  int stream = 0;
  while (samples.size() < MostSamples) {  // a few bytes can stand for millions
    const long size = ov_read(&file, reinterpret_cast<char*>(part.data()), sizeof(part), 0, 2, 1, &stream);
    // A gap in the data; what follows can still be decoded.
    if (size == OV_HOLE) continue;
    if (size <= 0 || stream != 0) break;  // another stream may have another rate
    samples.insert(samples.end(), part.begin(), part.begin() + size / 2);
  }
  return Shared<Sound>::Make(std::move(samples), format.channels, static_cast<int>(format.rate));
}

}  // namespace

Sound::Sound(std::vector<std::int16_t> samples, int channels, int samplesPerSecond)
    : samples_(std::move(samples)), channels_(channels), samplesPerSecond_(samplesPerSecond) {
  if (channels < 1 || samplesPerSecond < 1) throw std::invalid_argument("a sound without channels or rate");
}

Sound::Sound(Recorder record, int channels, int samplesPerSecond)
    : Sound(std::vector<std::int16_t>(), channels, samplesPerSecond) {
  recording_ = Processors::Make(SoundOutput::IsOpen(), std::move(record));
}

Sound::Sound(Recorder record, int channels, int samplesPerSecond, float seconds)
    : Sound(std::move(record), channels, samplesPerSecond) {
  knownLength_ = seconds;
}

// Buffers are found by the sound's address: without this, a later sound at the same address would
// play the samples of this one.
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
    // The first sample is silent, and the one 50 samples from either end has half the loudness.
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
  // With two takes the calls return 0, 1, 2, 0 and so on. nextTake_ moves on before anything is
  // returned, so the first call returns the sound itself and already has take 1 made. Without
  // takes the remainder by 1 stays 0.
  const size_t number = std::exchange(nextTake_, (nextTake_ + 1) % (takes_.size() + 1));
  Take(nextTake_);
  return Take(number);
}

const Sound& Sound::Take(size_t number) {
  if (number == 0) return *this;
  Shared<Sound>& take = takes_[number - 1];
  if (!take) {
    take = record_(static_cast<int>(number));
    // Copied once, when the take is made, so a later change of answered doesn't reach it. record_
    // must return a sound, never none.
    take->answered = answered;
  }
  return *take;
}

const std::vector<std::int16_t>& Sound::Samples() const {
  // get waits for the recorder and empties the future, so this happens once. An error that the
  // recorder threw comes out here.
  if (recording_.valid()) samples_ = recording_.get();
  return samples_;
}

// A recording that is put off until asked for counts as ready, since no other processor works on
// it; Samples then makes it on the spot.
bool Sound::IsReady() const {
  return !recording_.valid() || recording_.wait_for(std::chrono::seconds(0)) != std::future_status::timeout;
}

float Sound::Length() const {
  if (knownLength_) return *knownLength_;
  // 88200 samples in two channels at 44100 a second last 1 second. Divided in double, as float
  // holds whole numbers exactly only up to 16777216.
  return static_cast<float>(static_cast<double>(Samples().size()) / channels_ / samplesPerSecond_);
}
