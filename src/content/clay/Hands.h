// Gloved hands that close around whatever is held. Lengths are in centimetres.
#pragma once

#include <array>

#include "content/clay/Clay.h"

// What a hand holds is a round bar: a pistol's grip, a stock's neck, a fore-end.
struct Grasp {
  bool isLeft = false;
  Vector3 at{0, 0, 0};       // the bar's middle, where the middle finger lies
  Vector3 along{0, -1, 0};   // the bar's way from the forefinger to the little finger
  Vector3 palm{0, 0, 1};     // the way from the bar's middle to the palm
  Vector2 half{2.4f, 1.6f};  // half as thick as the bar is towards the palm, and across
  float fullness = 2;        // of its section |x|^s + |y|^s = 1: a round one, or one with corners
  float knuckles = 62;       // degrees around the bar from the palm
  Vector3 wrist{0, 0, 8};
  struct Thumb {
    float around, up;  // where it begins: degrees from the palm, and how far above the middle finger
    float atTip, tipUp;

    bool operator==(const Thumb&) const = default;
  } thumb{-48, 2.0f, -140, 2.2f};
  float web = 1.5f;  // between thumb and forefinger: how far above the middle finger
  bool isAtTrigger = false;
  Vector3 trigger{0, 0, 0};

  bool operator==(const Grasp&) const = default;
};

namespace Hands {

// A finger or the thumb, with its bone in the palm.
struct Digit {
  std::array<Vector3, 5> joints;  // the second one is the knuckle, the last one the tip
  float radius;
  Vector3 across;  // which it bends around: seen along it, its back is to the left of its way
};

enum Part { Body, Digits };  // of the clay
struct Modelled {
  Clay clay;                    // up to the wrist
  std::array<Digit, 5> digits;  // the thumb is the last one
};
Modelled Of(const Grasp& grasp);

}  // namespace Hands
