// Chance for what is built in code, which looks the same every time. The game's own dice are left alone.
#pragma once

class Dice {
 public:
  explicit Dice(unsigned seed) : state_(seed) {}

  float Next() {  // from 0 to 1
    state_ = state_ * 1664525u + 1013904223u;
    return static_cast<float>(state_ >> 8) / 16777216.0f;
  }

 private:
  unsigned state_;
};
