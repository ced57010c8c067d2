// The device that sounds come out of. Until it is opened, and where there is none, they play unheard: how
// long they last doesn't depend on it.
#pragma once

#include <AL/alext.h>

class Sound;

class SoundOutput {
 public:
  static bool Open();  // false, and logged, where there is no device
  static bool Open(ALCdevice* device, const ALCint* attributes);
  static void Close();
  static bool IsOpen() { return context != nullptr; }

  // The sound in the device's memory; positions are heard in sounds of one channel only.
  static unsigned BufferOf(const Sound& sound, bool oneChannel);
  static void Forget(const Sound& sound);

 private:
  static inline ALCcontext* context = nullptr;
};
