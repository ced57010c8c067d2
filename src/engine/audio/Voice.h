// One playing of a sound on the output device, from when the sound is ready: no frame waits for it. Silent
// when the device isn't open or has no voice left.
#pragma once

#include <memory>

#include "engine/math/Math.h"

class Sound;
class SoundQueue;

class Voice {
 public:
  struct Settings {
    float volume, pitch;
    bool loops;
    bool positional;
    Vector3 place;  // these two only when it is positional
    float maximumDistance;
  };

  Voice();
  Voice(Sound& sound, const Settings& settings);  // begins its next take at once
  ~Voice();
  Voice(Voice&& other) noexcept;
  Voice& operator=(Voice&& other) noexcept;

  void Set(const Settings& settings);
  void Pause();
  void Resume();
  bool IsHeard() const;                                   // or about to be
  bool IsAwaited() const { return awaited_ != nullptr; }  // its sound isn't ready yet

  static void PlaceEars(Vector3 place, Vector3 forward, Vector3 up);

 private:
  void Load(const Sound& sound, bool positional);

  const Sound* awaited_ = nullptr;  // none once it plays
  bool paused_ = false;
  unsigned source_ = 0;                // 0 is silent
  std::unique_ptr<SoundQueue> queue_;  // of a long sound
};
