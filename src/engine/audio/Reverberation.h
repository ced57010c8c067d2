// How the place where the player is answers every sound: one effect that all voices feed.
#pragma once

struct Place;

class Reverberation {
 public:
  // One of Places answers all that plays from now on; until the first is entered, nothing does.
  static void Enter(const Place& place);
  static const Place* PresentPlace() { return present; }

  static void Open();   // on the device that was just opened
  static void Close();  // the device takes the effect along
  static void Answer(unsigned source, float share);

 private:
  static inline const Place* present = nullptr;
  static inline unsigned slot = 0;  // 0 where there is no device, or one that can't
};
