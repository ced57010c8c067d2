#include "content/clay/Noise.h"

namespace {

constexpr std::uint32_t AlongX = 374761393, AlongY = 668265263, AlongZ = 2246822519;
constexpr float Most16 = 65535;

template <typename Bits>
Bits Mixed(Bits hash) {  // 16 bits of it
  hash = (hash ^ (hash >> 13)) * 1274126177u;
  return (hash ^ (hash >> 16)) & 0xffffu;
}

FourWhole FloorOf(Four a) {
  const FourWhole whole = ToWhole(a);
  return whole + (ToFour(whole) > a);  // which is -1 below 0
}

Four Mix(Four a, Four b, Four t) { return a + (b - a) * t; }

// Each octave is half as strong as the one before it, and about twice as fine.
constexpr float Finer = 2.03f, Off = 7.1f;

}  // namespace

float Noise::Dice(int x, int y, int z) {
  const std::uint32_t hash = static_cast<std::uint32_t>(x) * AlongX + static_cast<std::uint32_t>(y) * AlongY +
                             static_cast<std::uint32_t>(z) * AlongZ;
  return static_cast<float>(Mixed(hash)) / Most16;
}

Four Noise::At(const FourPlaces& place) {
  const FourWhole x = FloorOf(place.x), y = FloorOf(place.y), z = FloorOf(place.z);
  const auto ease = [](Four at, FourWhole low) {
    const Four in = at - ToFour(low);
    return in * in * (3.0f - 2.0f * in);
  };
  const Four tx = ease(place.x, x), ty = ease(place.y, y), tz = ease(place.z, z);
  const FourBits corner = (FourBits)x * AlongX + (FourBits)y * AlongY + (FourBits)z * AlongZ;
  const auto row = [&](std::uint32_t off) {
    const auto dice = [](FourBits hash) { return ToFour((FourWhole)Mixed(hash)); };
    return Mix(dice(corner + off), dice(corner + (off + AlongX)), tx);
  };
  const Four near = Mix(row(0), row(AlongY), ty), far = Mix(row(AlongZ), row(AlongY + AlongZ), ty);
  return Mix(near, far, tz) * (1 / Most16);
}

float Noise::At(Vector3 place) { return At(FourPlaces(place))[0]; }

Four Noise::Clouds(FourPlaces places, int octaves) {
  Four sum = 0;
  float weight = 0.5f, all = 0;
  for (int i = 0; i < octaves; ++i, weight /= 2, places = places * Four(Finer) + Vector3(Off)) {
    sum += weight * At(places);
    all += weight;
  }
  return sum / all;
}

float Noise::Clouds(Vector3 place, int octaves) {
  const auto finer = [](Vector3 at) { return at * Finer + Off; };
  const Vector3 second = finer(place), third = finer(second);
  const Four all = At(FourPlaces(place, second, third, finer(third)));
  float sum = 0, weight = 0.5f, weights = 0;
  for (int i = 0; i < octaves; ++i, weight /= 2) sum += weight * all[i], weights += weight;
  return sum / weights;
}

float Noise::Between(float from, float to, float x) {
  const float t = glm::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return t * t * (3 - 2 * t);
}
