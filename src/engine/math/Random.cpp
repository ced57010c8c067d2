/*
 * Draws everything through Next, which moves one 64-bit state on a step, so a seed repeats its
 * results only for the same calls in the same order.
 */
#include "engine/math/Random.h"

#include <random>

namespace {
constexpr std::uint64_t Multiplier = 6364136223846793005ULL, Increment = 1442695040888963407ULL;
}

SeededRandom Random::shared(static_cast<int>(std::random_device()()));

SeededRandom::SeededRandom(int seed) {
  Next();
  state_ += static_cast<std::uint32_t>(seed);
  Next();
}

std::uint32_t SeededRandom::Next() {
  const std::uint64_t old = state_;
  state_ = old * Multiplier + Increment;
  const auto mixed = static_cast<std::uint32_t>(((old >> 18) ^ old) >> 27);
  const auto turn = static_cast<std::uint32_t>(old >> 59);
  return (mixed >> turn) | (mixed << ((32 - turn) & 31));
}

// An empty range draws nothing and leaves the state alone. Otherwise the draw is a fraction of
// 2^32: half of it over 0 to 6 gives 3.
int SeededRandom::Range(int low, int high) {
  if (high <= low) return low;
  const auto span = static_cast<std::uint64_t>(static_cast<std::int64_t>(high) - low);
  return static_cast<int>(low + static_cast<std::int64_t>((Next() * span) >> 32));
}

float SeededRandom::Range(float low, float high) {
  constexpr float Steps = (1 << 24) - 1;
  return low + (high - low) * (static_cast<float>(Next() >> 8) / Steps);
}

Quaternion SeededRandom::Rotation() {
  for (;;) {
    const float w = Range(-1.0f, 1.0f), x = Range(-1.0f, 1.0f), y = Range(-1.0f, 1.0f),
                z = Range(-1.0f, 1.0f);
    const Quaternion turn(w, x, y, z);
    const float length = glm::dot(turn, turn);
    // Points outside the unit ball are drawn again, since the cube's corners would favour some
    // turns; the number of draws therefore varies.
    if (length > 0.01f && length <= 1) return glm::normalize(turn);
  }
}
