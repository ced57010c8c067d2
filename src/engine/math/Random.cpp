#include "engine/math/Random.h"

#include <random>

namespace {
constexpr std::uint64_t Multiplier = 6364136223846793005ULL, Increment = 1442695040888963407ULL;
}

std::uint64_t Random::state = std::random_device()();

void Random::Seed(int seed) {
  state = 0;
  Next();
  state += static_cast<std::uint32_t>(seed);
  Next();
}

std::uint32_t Random::Next() {
  const std::uint64_t old = state;
  state = old * Multiplier + Increment;
  const auto mixed = static_cast<std::uint32_t>(((old >> 18) ^ old) >> 27);
  const auto turn = static_cast<std::uint32_t>(old >> 59);
  return (mixed >> turn) | (mixed << ((32 - turn) & 31));
}

int Random::Range(int low, int high) {
  if (high <= low) return low;
  const auto span = static_cast<std::uint64_t>(static_cast<std::int64_t>(high) - low);
  return static_cast<int>(low + static_cast<std::int64_t>((Next() * span) >> 32));
}

float Random::Range(float low, float high) {
  constexpr float Steps = (1 << 24) - 1;
  return low + (high - low) * (static_cast<float>(Next() >> 8) / Steps);
}

Quaternion Random::Rotation() {
  for (;;) {
    const float w = Range(-1.0f, 1.0f), x = Range(-1.0f, 1.0f), y = Range(-1.0f, 1.0f),
                z = Range(-1.0f, 1.0f);
    const Quaternion turn(w, x, y, z);
    const float length = glm::dot(turn, turn);
    if (length > 0.01f && length <= 1) return glm::normalize(turn);
  }
}
