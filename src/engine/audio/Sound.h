// A recorded or computed sound. It has its true length even where nothing can be heard.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/Shared.h"

class Sound {
 public:
  // Samples of all channels in turn: left, right, left, right.
  Sound(std::vector<std::int16_t> samples, int channels, int samplesPerSecond);
  ~Sound();
  Sound(const Sound&) = delete;

  static Shared<Sound> FromFile(const std::string& path);  // WAV or OGG; none when it can't be read
  static Shared<Sound> Tone(float hertz, float seconds);

  float Length() const;  // seconds, at pitch 1
  const std::vector<std::int16_t>& Samples() const { return samples_; }
  int Channels() const { return channels_; }
  int SamplesPerSecond() const { return samplesPerSecond_; }

 private:
  std::vector<std::int16_t> samples_;
  int channels_, samplesPerSecond_;
};
