/*
 * Hashes the corners of a grid of unit cubes and blends between them, for four places at a time.
 * The versions for a single place fill or split those four lanes. Clouds adds up octaves of At and
 * divides by their weights, which keeps the sum in the same range.
 */
#include "content/clay/Noise.h"

#include "engine/math/Scatter.h"

namespace {

// 1.7 gives 1. -0.3 is cut to 0, which is greater, so the comparison's -1 makes it -1. Without
// that, the cells on both sides of 0 would be one.
FourWhole FloorOf(Four a) {
  const FourWhole whole = ToWhole(a);
  return whole + (ToFour(whole) > a);  // which is -1 below 0
}

Four Mix(Four a, Four b, Four t) { return a + (b - a) * t; }

// Each octave is half as strong as the one before it, and about twice as fine.
constexpr float Finer = 2.03f, Off = 7.1f;

}  // namespace

// Unsigned, so that negative places and large products wrap around in a defined way.
float Noise::Dice(int x, int y, int z) {
  const std::uint32_t hash = static_cast<std::uint32_t>(x) * Scatter::AlongX +
                             static_cast<std::uint32_t>(y) * Scatter::AlongY +
                             static_cast<std::uint32_t>(z) * Scatter::AlongZ;
  return static_cast<float>(Scatter::Mixed(hash)) / Scatter::Most;
}

Four Noise::At(const FourPlaces& place) {
  const FourWhole x = FloorOf(place.x), y = FloorOf(place.y), z = FloorOf(place.z);
  const auto ease = [](Four at, FourWhole low) {
    const Four in = at - ToFour(low);
    // Flat at both ends, so neighbouring cubes meet without a crease: 0.25 becomes 0.156, and 0.5
    // stays 0.5.
    return in * in * (3.0f - 2.0f * in);
  };
  const Four tx = ease(place.x, x), ty = ease(place.y, y), tz = ease(place.z, z);
  // The same sum as in Dice. Adding AlongX once more gives the hash of the corner at x + 1, so the
  // eight corners need no further products.
  const FourBits corner =
      (FourBits)x * Scatter::AlongX + (FourBits)y * Scatter::AlongY + (FourBits)z * Scatter::AlongZ;
  const auto row = [&](std::uint32_t off) {
    const auto dice = [](FourBits hash) { return ToFour((FourWhole)Scatter::Mixed(hash)); };
    return Mix(dice(corner + off), dice(corner + (off + Scatter::AlongX)), tx);
  };
  const Four near = Mix(row(0), row(Scatter::AlongY), ty),
             far = Mix(row(Scatter::AlongZ), row(Scatter::AlongY + Scatter::AlongZ), ty);
  return Mix(near, far, tz) * (1 / Scatter::Most);
}

float Noise::At(Vector3 place) { return At(FourPlaces(place))[0]; }

Four Noise::Clouds(FourPlaces places, int octaves) {
  Four sum = 0;
  float weight = 0.5f, all = 0;
  // The shift keeps the octaves' grids from meeting at the origin. There must be at least one
  // octave, or the end divides 0 by 0.
  for (int i = 0; i < octaves; ++i, weight /= 2, places = places * Four(Finer) + Vector3(Off)) {
    sum += weight * At(places);
    all += weight;
  }
  return sum / all;
}

float Noise::Clouds(Vector3 place, int octaves) {
  const auto finer = [](Vector3 at) { return at * Finer + Off; };
  const Vector3 second = finer(place), third = finer(second);
  // One call for four octaves, each in its own lane. All four are worked out even if fewer are
  // summed.
  const Four all = At(FourPlaces(place, second, third, finer(third)));
  float sum = 0, weight = 0.5f, weights = 0;
  for (int i = 0; i < octaves; ++i, weight /= 2) sum += weight * all[i], weights += weight;
  return sum / weights;
}

float Noise::Between(float from, float to, float x) {
  // From 1 to 0, an x of 0.25 gives t = 0.75 and so 0.84. Equal ends would divide by 0.
  const float t = glm::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return t * t * (3 - 2 * t);
}
