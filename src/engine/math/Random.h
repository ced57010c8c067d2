// The game's one random generator. Saved replays and daily events depend on its numbers, so its algorithm
// (PCG with 32 bits of output) never changes. Seeding it seeds everybody; until then, every start of the
// program draws its own numbers.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

class Random {
 public:
  static void Seed(int seed);
  static int Range(int low, int high);        // leaves out high; an empty range gives low
  static float Range(float low, float high);  // includes both ends
  static float Value() { return Range(0.0f, 1.0f); }
  static Quaternion Rotation();  // any, all equally likely

 private:
  static std::uint32_t Next();

  static std::uint64_t state;
};
