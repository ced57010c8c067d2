#include "content/modelling/MirrorBall.h"

#include "engine/math/Numbers.h"

Shared<Texture> MirrorBall::Paint(LightFrom lightFrom, int side) {
  const auto ball = Shared<Texture>::Make(side, side, [=, lightFrom = std::move(lightFrom)] {
    constexpr float Rim = 0.995f, Brightest = 8;
    std::vector<std::uint8_t> rgba;
    rgba.reserve(static_cast<size_t>(side * side * 4));
    for (int y = 0; y < side; ++y) {
      for (int x = 0; x < side; ++x) {
        Vector2 place = (Vector2(x, y) + 0.5f) / static_cast<float>(side) * 2.0f - 1.0f;
        if (glm::length(place) > Rim) place *= Rim / glm::length(place);
        const float towardsEye = std::sqrt(1 - glm::dot(place, place));
        const Vector3 way(2 * towardsEye * place, 1 - 2 * towardsEye * towardsEye);
        const Vector3 light = lightFrom(way);
        for (const float part : {light.x, light.y, light.z}) {
          rgba.push_back(
              static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(std::sqrt(part / Brightest)))));
        }
        rgba.push_back(255);
      }
    }
    return rgba;
  });
  ball->repeats = false;
  return ball;
}

float MirrorBall::Lamp(Vector3 way, Vector3 towards, Vector2 half, float edge) {
  const float depth = glm::dot(way, towards);
  if (depth <= 0) return 0;
  const Vector3 across = glm::normalize(glm::cross(Up, towards)), upwards = glm::cross(towards, across);
  const float x = std::abs(glm::dot(way, across)) / depth, y = std::abs(glm::dot(way, upwards)) / depth;
  return SmoothStep(1, 0, (x - half.x) / edge) * SmoothStep(1, 0, (y - half.y) / edge);
}
