// The device that sounds come out of. Until it is opened, and where there is none, they play unheard: how
// long they last doesn't depend on it.
#pragma once

#include <AL/alc.h>

class Sound;
struct Place;

class SoundOutput {
 public:
  static bool Open();  // false, and logged, where there is no device
  static bool Open(ALCdevice* device, const ALCint* attributes);
  static void Close();
  static bool IsOpen() { return context != nullptr; }

  // The sound in the device's memory; positions are heard in sounds of one channel only.
  static unsigned BufferOf(const Sound& sound, bool oneChannel);
  static void Forget(const Sound& sound);

  // One of Places answers everything that plays from now on; until the first is entered, nothing does.
  static void Enter(const Place& place);
  static const Place* PresentPlace() { return present; }
  static void LetPlaceAnswer(unsigned source, float share);

 private:
  static inline ALCcontext* context = nullptr;
  static inline const Place* present = nullptr;
  static inline unsigned placeSlot = 0;  // the effect that all voices feed
};
