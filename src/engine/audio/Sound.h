// A recorded or computed sound. It has its true length even where nothing can be heard.
#pragma once

#include <cstdint>
#include <functional>
#include <future>
#include <optional>
#include <string>
#include <vector>

#include "engine/object/Shared.h"

class Sound {
 public:
  // Samples of all channels in turn: left, right, left, right.
  Sound(std::vector<std::int16_t> samples, int channels, int samplesPerSecond);
  // Made when it is heard or somebody asks how long it is, or on another processor right now while there is a
  // device. So the recorder keeps all that it uses, and shares nothing that changes.
  using Recorder = std::function<std::vector<std::int16_t>()>;
  Sound(Recorder record, int channels, int samplesPerSecond);
  // Of a length that is known beforehand, so that only who hears it needs it made.
  Sound(Recorder record, int channels, int samplesPerSecond, float seconds);
  ~Sound();
  Sound(const Sound&) = delete;

  static Shared<Sound> FromFile(const std::string& path);  // WAV or OGG; none when it can't be read
  static Shared<Sound> Tone(float hertz, float seconds);

  float answered = 1;  // how much of it the place answers, 0 to 1
  bool leads = false;  // all else plays softer meanwhile

  // Further recordings of the same event, each made while the one before it plays, so that no repetition is
  // like the last. The sound itself is number 0.
  void AddTakes(int number, std::function<Shared<Sound>(int take)> record);
  const Sound& NextTake();

  bool IsReady() const;  // false while another processor makes it: whoever asks for more has to wait
  float Length() const;  // seconds, at pitch 1
  const std::vector<std::int16_t>& Samples() const;
  int Channels() const { return channels_; }
  int SamplesPerSecond() const { return samplesPerSecond_; }

 private:
  mutable std::future<std::vector<std::int16_t>> recording_;
  mutable std::vector<std::int16_t> samples_;
  int channels_, samplesPerSecond_;
  std::optional<float> knownLength_;

  std::vector<Shared<Sound>> takes_;  // none where one isn't made yet
  std::function<Shared<Sound>(int take)> record_;
  size_t nextTake_ = 0;

  const Sound& Take(size_t number);
};
