/*
 * Paints what a mirroring ball shows into a square picture by asking for the light along each
 * pixel's mirrored way, and offers a lamp to make such light from.
 */
#include "content/modelling/MirrorBall.h"

#include "content/pictures/Pictures.h"

Shared<Texture> MirrorBall::Paint(LightFrom lightFrom, int side) {
  const auto ball = Pictures::Of(side, side, [=, lightFrom = std::move(lightFrom)](int x, int y) {
    constexpr float Rim = 0.995f, Brightest = 8;
    Vector2 place = (Vector2(x, y) + 0.5f) / static_cast<float>(side) * 2.0f - 1.0f;
    // Beyond the rim the root below would be of less than 0, so the picture's corners repeat the
    // rim.
    if (glm::length(place) > Rim) place *= Rim / glm::length(place);
    const float towardsEye = std::sqrt(1 - glm::dot(place, place));
    // The view (0, 0, 1) mirrored at the ball: the middle gives (0, 0, -1).
    const Vector3 way(2 * towardsEye * place, 1 - 2 * towardsEye * towardsEye);
    const Vector3 shown = glm::sqrt(lightFrom(way) / Brightest);
    return Colour{shown.x, shown.y, shown.z, 1};
  });
  ball->repeats = false;
  return ball;
}

float MirrorBall::Lamp(Vector3 way, Vector3 towards, Vector2 half, float edge) {
  const float depth = glm::dot(way, towards);
  if (depth <= 0) return 0;
  // `towards` needs length 1 and may not point straight up or down, where this product is zero.
  const Vector3 across = glm::normalize(glm::cross(Up, towards)), upwards = glm::cross(towards, across);
  const float x = std::abs(glm::dot(way, across)) / depth, y = std::abs(glm::dot(way, upwards)) / depth;
  return SmoothStep(1, 0, (x - half.x) / edge) * SmoothStep(1, 0, (y - half.y) / edge);
}
