// What good hits add, as parts of a target's maximum damage.
#pragma once

class RangeScoring {
 public:
  static constexpr float HEADSHOTBONUS = 0.5f;
  static constexpr float OVERDAMAGEBONUS = 0.2f;
};
