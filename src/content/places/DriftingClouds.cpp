#include "content/places/DriftingClouds.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "content/places/Landscape.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Shader.h"
#include "engine/time/Time.h"

using DetailPictures::Clouds;

namespace {

// Clouds lie on a ceiling that comes down to the horizon all around. All this is measured in clouds.
constexpr int Side = 12;  // of their picture: as many as one sees at once
constexpr float Height = 2.2f, Reach = 12;
constexpr Vector2 Wind{0.018f, 0.0067f};  // a second; askew, or the same clouds would soon come again

// Two kinds of noise, one across the other, so that clouds have no corners.
float ThicknessAt(Vector2 place, int octaves) {
  constexpr int Across = Side * 2 / 3;
  return (Clouds(place.x, place.y, Side, Side, octaves) +
          Clouds(place.x + place.y, place.x - place.y, Across, Across, octaves)) /
         2;
}

// They are dark where light has a long way.
Colour CloudAt(Vector2 place) {
  const Vector2 sunwards = place - 0.1f / static_cast<float>(Side);
  const float thickness = ThicknessAt(place, 7), before = ThicknessAt(sunwards, 4);
  const float cover = 0.95f * SmoothStep(0, 1, (thickness - 0.525f) * 9);
  const float bright = Clamp01(0.97f - 0.55f * Clamp01((before - 0.52f) * 3) + 0.4f * (thickness - before));
  const Vector3 colour = Lerp(Vector3(0.60f, 0.66f, 0.74f), Vector3(1, 0.985f, 0.95f), bright);
  return {colour.x, colour.y, colour.z, cover};
}

Shared<Texture> Paint() {
  constexpr int Pixels = 1024;
  const auto picture = Pictures::Of(Pixels, Pixels, [] {
    std::vector<Colour> colours(static_cast<size_t>(Pixels * Pixels));
    Pictures::PaintRows(Pixels, [&](int y) {
      for (int x = 0; x < Pixels; ++x) {
        colours[static_cast<size_t>(y * Pixels + x)] = CloudAt(Vector2(x, y) / static_cast<float>(Pixels));
      }
    });
    return colours;
  });
  picture->shrinks = false;
  return picture;
}

// In the colours of the clear sky, as opaque as clouds are there: haze hides those at the horizon.
Shared<Mesh> Dome(float away) {
  constexpr int Columns = 40, Rows = 14;
  const auto mesh = Shared<Mesh>::Make();
  for (int row = 0; row <= Rows; ++row) {  // from the top down
    const float out = Reach * std::pow(static_cast<float>(row) / Rows, 1.3f);
    const float height = Height * (1 - out * out / (Reach * Reach));
    const float up = Clamp01(1.6f * height / std::max(out, 0.01f));
    const Vector3 blue = Lerp(Landscape::Haze, Landscape::Zenith, 1 - std::pow(1 - up, 1.7f));
    for (int column = 0; column <= Columns; ++column) {
      const float angle = glm::two_pi<float>() * static_cast<float>(column) / Columns;
      const Vector2 place = Vector2(std::sin(angle), std::cos(angle)) * out;
      const Vector3 way = glm::normalize(Vector3(place.x, height, place.y));
      mesh->vertices.push_back({way * away,
                                -way,
                                place / static_cast<float>(Side),
                                {blue.x, blue.y, blue.z, SmoothStep(0, 1, up * 7)}});
    }
  }
  for (std::uint32_t row = 0; row < Rows; ++row) {
    for (std::uint32_t column = 0; column < Columns; ++column) {
      const std::uint32_t over = row * (Columns + 1) + column, at = over + Columns + 1;
      mesh->triangles.insert(mesh->triangles.end(), {at, over, at + 1, at + 1, over, over + 1});
    }
  }
  return mesh;
}

class Drift final : public Component {
 public:
  void LateFrame() override {  // when it is settled whether it looks as by night
    const auto part = [](float speed) {
      return static_cast<float>(std::fmod(Time::exactNow * speed / Side, 1.0));
    };
    object->Get<MeshRenderer>()->SharedMaterial()->textureOffset = {-part(Wind.x), -part(Wind.y)};
  }
};

}  // namespace

void DriftingClouds::AddTo(const Ref<SceneObject>& place, float away) {
  static const Shared<Material> material = [] {
    Shader::Register("Clouds", {.lit = false, .isSky = true});
    return Shared<Material>::Make("Clouds", Paint());
  }();
  const auto clouds = NewObject("Clouds", place);
  const auto renderer = clouds->Add<MeshRenderer>();
  renderer->mesh = Dome(away);
  renderer->SetSharedMaterial(material);
  clouds->Add<Drift>();
}
