#include "content/clay/Noise.h"

#include <cstdint>

float Noise::Dice(int x, int y, int z) {
  std::uint32_t hash = static_cast<std::uint32_t>(x) * 374761393u +
                       static_cast<std::uint32_t>(y) * 668265263u +
                       static_cast<std::uint32_t>(z) * 2246822519u;
  hash = (hash ^ (hash >> 13)) * 1274126177u;
  return static_cast<float>((hash ^ (hash >> 16)) & 0xffff) / 65535.0f;
}

float Noise::At(Vector3 place) {
  const Vector3 low = glm::floor(place);
  const Vector3 in = place - low, t = in * in * (3.0f - 2.0f * in);
  const int x = static_cast<int>(low.x), y = static_cast<int>(low.y), z = static_cast<int>(low.z);
  const auto row = [&](int up, int ahead) {
    return glm::mix(Dice(x, y + up, z + ahead), Dice(x + 1, y + up, z + ahead), t.x);
  };
  return glm::mix(glm::mix(row(0, 0), row(1, 0), t.y), glm::mix(row(0, 1), row(1, 1), t.y), t.z);
}

float Noise::Clouds(Vector3 place, int octaves) {
  float sum = 0, weight = 0.5f, all = 0;
  for (int i = 0; i < octaves; ++i, weight /= 2, place = place * 2.03f + 7.1f) {
    sum += weight * At(place);
    all += weight;
  }
  return sum / all;
}

float Noise::Between(float from, float to, float x) {
  const float t = glm::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return t * t * (3 - 2 * t);
}
