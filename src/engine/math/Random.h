// The game's one random generator. Saved replays and daily events depend on its numbers, so its algorithm
// (PCG with 32 bits of output) never changes. Seeding it seeds everybody; until then, every start of the
// program draws its own numbers.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

// Numbers that depend on nothing but their seed, whoever else draws meanwhile.
class SeededRandom {
 public:
  explicit SeededRandom(int seed);

  int Range(int low, int high);        // leaves out high; an empty range gives low
  float Range(float low, float high);  // includes both ends
  Quaternion Rotation();               // any, all equally likely

 private:
  std::uint32_t Next();

  std::uint64_t state_ = 0;
};

class Random {
 public:
  static void Seed(int seed) { shared = SeededRandom(seed); }
  static int Range(int low, int high) { return shared.Range(low, high); }
  static float Range(float low, float high) { return shared.Range(low, high); }
  static float Value() { return Range(0.0f, 1.0f); }
  static Quaternion Rotation() { return shared.Rotation(); }

 private:
  static SeededRandom shared;
};
