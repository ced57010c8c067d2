// A recorded or computed sound. It has its true length even where nothing can be heard.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/Shared.h"

class Sound {
 public:
  std::string name;

  // Samples of all channels in turn: left, right, left, right.
  Sound(std::vector<std::int16_t> samples, int channels, int samplesPerSecond);
  ~Sound();
  Sound(const Sound&) = delete;

  static Shared<Sound> FromFile(const std::string& path);  // WAV or OGG; none when it can't be read
  static Shared<Sound> Tone(float hertz, float seconds);   // fades out towards its end

  float Length() const;  // seconds, at pitch 1

 private:
  friend class SoundOutput;
  std::vector<std::int16_t> samples_;
  int channels_, samplesPerSecond_;
};
