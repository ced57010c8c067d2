#include "content/pictures/BadgeCase.h"

#include "content/clay/Noise.h"
#include "content/clay/StudioLight.h"
#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"

namespace {

constexpr float Sharpness = 360;  // pixels for each unit of the interface
constexpr float Frame = 0.022f;   // of walnut

using Noise::Between;

Colour Shown(Vector3 light, float alpha = 1) {
  const Vector3 shown = StudioLight::Shown(light);
  return {shown.x, shown.y, shown.z, alpha};
}

Vector3 Felt(Vector2 at) {
  const float cloud = Noise::Clouds({at * 3.0f, 0}, 4), fibre = Noise::At({at * 300.0f, 1});
  return Vector3(0.033f, 0.045f, 0.033f) * (0.55f + 0.8f * cloud + 0.25f * (fibre - 0.5f));
}

// Its grain runs along the board.
Vector3 Walnut(Vector2 at, bool isUpright) {
  if (isUpright) std::swap(at.x, at.y);
  const float ring = Noise::Clouds({at.x * 2.0f, at.y * 60.0f, 3}, 3),
              pore = Noise::At({at.x * 12, at.y * 400, 5});
  return glm::mix(Vector3(0.05f, 0.021f, 0.010f), Vector3(0.24f, 0.10f, 0.042f),
                  Clamp01(1.6f * ring - 0.4f + 0.2f * pore));
}

Colour TrayAt(Vector2 at, Vector2 size) {
  const Vector2 in = glm::min(at, size - at);
  const float edge = std::min(in.x, in.y);
  if (edge < Frame) {  // rounded, and lit from above
    const float lean = std::cos(glm::pi<float>() * edge / Frame);
    const float towardsLamp =
        in.y < in.x ? (at.y > size.y / 2 ? 1.0f : -1.0f) : (at.x < size.x / 2 ? 0.6f : -0.6f);
    return Shown(Walnut(at, in.x < in.y) * (1.5f + 0.9f * lean * towardsLamp));
  }
  // The frame's shadow falls on the felt, the more so below its upper edge.
  const Vector2 out = at / size * 2.0f - 1.0f;
  const float shade = Between(0, 0.11f, edge - Frame * 0.6f) * Between(-0.03f, 0.13f, size.y - at.y - Frame);
  return Shown(Felt(at) * (0.25f + 0.75f * shade) * (1.15f - 0.35f * glm::dot(out, out)));
}

}  // namespace

Shared<Texture> BadgeCase::Tray(Vector2 size) {
  const int width = RoundHalfEven(size.x * Sharpness), height = RoundHalfEven(size.y * Sharpness);
  const auto tray = Pictures::Of(width, height, [=] {
    std::vector<Colour> colours(static_cast<size_t>(width * height));
    Pictures::PaintRows(height, [&](int y) {
      for (int x = 0; x < width; ++x) {
        colours[static_cast<size_t>(y * width + x)] = TrayAt((Vector2(x, y) + 0.5f) / Sharpness, size);
      }
    });
    return colours;
  });
  tray->repeats = false;
  tray->comesLater = true;
  return tray;
}

Shared<Texture> BadgeCase::Hollow() {
  static const auto hollow = [] {
    const auto made =
        Pictures::Round(128, [](float out) { return Colour{0, 0, 0, 0.7f * Between(0.99f, 0.89f, out)}; });
    made->repeats = false;
    return made;
  }();
  return hollow;
}
