// Hands a long sound to a source of the device second by second, so that the device doesn't keep all of it
// as well.
#pragma once

#include <cstddef>
#include <vector>

class Sound;

class SoundQueue {
 public:
  // In as many channels as it has.
  static bool Suits(const Sound& sound);

  SoundQueue(const Sound& sound, unsigned source);
  ~SoundQueue();  // after the source
  SoundQueue(const SoundQueue&) = delete;

  // Whatever the source has played makes room for what follows. To be called in every frame: there is enough
  // ahead for one that takes long. Tells whether the source had run dry, and has to be started again.
  bool Refill(bool loops);

 private:
  bool Fill(unsigned buffer, bool loops);

  const Sound* sound_;
  unsigned source_;
  size_t next_ = 0;  // of its samples
  std::vector<unsigned> all_, free_;
};
