/*
 * Works out, by formula alone, what a surface reflects of a few fixed lamps, and turns light into
 * screen values.
 */
#include "content/clay/StudioLight.h"

#include "content/clay/Noise.h"

using Noise::Between;

Vector3 StudioLight::Mirrored(Vector3 way, float rough) {
  const auto lamp = [&](Vector3 at, float size, Vector3 colour) {
    // Roughness widens the lamp's edge and dims it: at 1 it has a seventh of its strength. Way
    // must have unit length.
    const float edge = 0.05f + 0.7f * rough, away = 1 - glm::dot(way, glm::normalize(at));
    return colour * (1 - Between(size - edge * 0.5f, size + edge, away)) / (1 + 6 * rough * rough);
  };
  const float up = way.y * 0.5f + 0.5f;
  Vector3 light = glm::mix(Vector3(0.05f, 0.035f, 0.025f), Vector3(0.17f, 0.21f, 0.28f), up);
  light += lamp({-0.6f, 0.62f, 0.5f}, 0.07f, {5.2f, 4.6f, 3.7f});
  light += lamp({0.95f, 0.25f, -0.15f}, 0.09f, {1.5f, 2.3f, 3.4f});
  const float strip = std::abs(way.z - 0.25f);  // a long lamp above
  light += Vector3(1.6f, 1.6f, 1.55f) * (1 - Between(0.05f, 0.1f + 0.5f * rough, strip)) *
           Between(0.6f, 0.9f, way.y);
  return light;
}

Vector3 StudioLight::Shown(Vector3 c) {
  // The clamp comes before the root because the curve climbs slightly above 1, to 2.51 / 2.43.
  return glm::sqrt(glm::clamp(c * (2.51f * c + 0.03f) / (c * (2.43f * c + 0.59f) + 0.14f), 0.0f, 1.0f));
}
