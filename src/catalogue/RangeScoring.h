// How the range scores.
#pragma once

class RangeScoring {
 public:
  // The lowest percentage of an event's score that earns each medal.
  static constexpr int BRONZECUTOFF = 50;
  static constexpr int SILVERCUTOFF = 70;
  static constexpr int GOLDCUTOFF = 90;
  static constexpr int PLATINUMCUTOFF = 100;

  // Parts of a target's maximum damage.
  static constexpr float HEADSHOTBONUS = 0.5f;
  static constexpr float OVERDAMAGEBONUS = 0.2f;

  static inline float HIPMULTIPLIER = 2;  // how much wider a shot goes when fired without sighting
};
