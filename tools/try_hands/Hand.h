// A hand that moves something on a weapon, well or badly.
#pragma once

#include <array>

#include "engine/math/Math.h"

namespace Trying {

constexpr std::array Speeds{80, 250, 600, 1200, 2000};  // pixels a second
constexpr std::array Rates{60, 30, 20};                 // frames a second

struct Hand {
  int number = -1;
  float speed = 250, astray = 0, trembles = 0, beyond = 0;
  int rate = 60;
  float yaw = 0, tilt = 0;  // degrees, from which it sees the weapon
  float early = 0.5f;       // by so much of a frame it touches before one begins

  static Hand Of(int number);  // calm and exact without one
};

void Frames(int count, int rate = 60);

// Presses, goes there and lifts, as a touch screen reports it. A tap goes nowhere.
void Touch(Vector2 from, Vector2 way, const Hand& hand);

}  // namespace Trying
