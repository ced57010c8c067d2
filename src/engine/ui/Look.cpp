#include "engine/ui/Look.h"

#include <glm/gtc/constants.hpp>

#include "engine/math/Numbers.h"
#include "engine/render/Texture.h"

namespace {

constexpr int Pixels = 64;  // of the picture of a plate, whose corners meet in its middle

Shared<Texture> DrawPlate() {
  std::vector<std::uint8_t> rgba;
  const float radius = Pixels / 2;
  for (int y = 0; y < Pixels; ++y) {
    for (int x = 0; x < Pixels; ++x) {
      const Vector2 fromMiddle(static_cast<float>(x) + 0.5f - radius, static_cast<float>(y) + 0.5f - radius);
      const float inside = radius - glm::length(fromMiddle);  // pixels
      // A light edge, brighter towards the top.
      const float edge = Clamp01(1 - inside / (radius * 0.25f)) * 0.25f * (fromMiddle.y / radius + 0.5f);
      const auto shade = static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(0.82f + edge)));
      const auto alpha = static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(inside)));
      rgba.insert(rgba.end(), {shade, shade, shade, alpha});
    }
  }
  const auto texture = Shared<Texture>::Make(Pixels, Pixels, std::move(rgba));
  texture->repeats = false;
  return texture;
}

}  // namespace

Shared<Material> Look::PlateMaterial() {
  static const auto material = Shared<Material>::Make("Sprite", DrawPlate());
  return material;
}

void Look::AddPlate(Mesh& mesh, Vector2 bottomLeft, Vector2 topRight, Colour colour) {
  const Vector2 size = topRight - bottomLeft;
  const float radius = std::min({corner, size.x / 2, size.y / 2});
  const float x[] = {bottomLeft.x, bottomLeft.x + radius, topRight.x - radius, topRight.x};
  const float y[] = {bottomLeft.y, bottomLeft.y + radius, topRight.y - radius, topRight.y};
  constexpr float inPicture[] = {0, 0.5f, 0.5f, 1};
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      mesh.AddQuad({x[column], y[row]}, {x[column + 1], y[row + 1]}, colour,
                   {inPicture[column], inPicture[row]}, {inPicture[column + 1], inPicture[row + 1]});
    }
  }
}

void Look::AddPicture(Mesh& mesh, Vector2 bottomLeft, Vector2 topRight, Colour colour) {
  constexpr int Steps = 5;  // of each corner's arc
  const Vector2 size = topRight - bottomLeft;
  const float radius = std::min({corner, size.x / 2, size.y / 2});
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  for (int i = 0; i < 4 * (Steps + 1); ++i) {
    const int quarter = i / (Steps + 1);
    const float angle = glm::half_pi<float>() * static_cast<float>(i - quarter) / Steps;
    const Vector2 way(std::sin(angle), std::cos(angle));  // clockwise from the top
    const Vector2 middle(quarter < 2 ? topRight.x - radius : bottomLeft.x + radius,
                         quarter % 3 == 0 ? topRight.y - radius : bottomLeft.y + radius);
    const Vector2 place = middle + way * radius;
    mesh.vertices.push_back({Vector3(place, 0), -Forward, (place - bottomLeft) / size, colour});
  }
  for (std::uint32_t i = first + 2; i < mesh.vertices.size(); ++i) {
    mesh.triangles.insert(mesh.triangles.end(), {first, i - 1, i});
  }
  mesh.Changed();
}
