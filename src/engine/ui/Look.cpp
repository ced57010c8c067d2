/*
 * Draws the one texture that plates share and builds the meshes of plates and rounded pictures.
 * DrawPlates paints each finish into its own cell, its brightness from Shade divided by Brightest;
 * AddPlate cuts that cell into nine quads and multiplies the colour by Brightest again. The cell
 * sizes below therefore bind both, and the cells lie in the order of Look::Finish. AddPicture uses
 * no cell and rounds the mesh itself.
 */
#include "engine/ui/Look.h"

#include <glm/gtc/constants.hpp>

#include "engine/math/Numbers.h"
#include "engine/render/Texture.h"

namespace {

// One picture holds all finishes side by side, so that plates of different ones are still drawn together. Of
// each, the corners and edges keep their size, and what lies between is stretched.
constexpr int Finishes = 7, Cell = 24, Border = Cell / 2, Margin = 4, Pitch = Cell + 2 * Margin, Height = 64;
// A stored channel ends at 1, so shades are scaled down: Plain's 1 becomes 0.4, or 102 of 255, and
// 2.5 times that is 1 again. Anything above this that Shade returned would be clamped.
constexpr float Brightest = 2.5f;  // of a finish, times the plate's colour

// How bright a place is that lies so many pixels within the plate and so far up it, from 0 to 1.
float Shade(Look::Finish finish, float inside, float up) {
  constexpr float Line = 2;  // a pixel of a picture 720 high
  const bool isOnEdge = inside < Line;
  switch (finish) {
    case Look::Finish::Panel:
      return isOnEdge ? 1.5f + 0.9f * up : 0.86f + 0.28f * up;
    case Look::Finish::Raised:
      return isOnEdge ? 0.45f + 1.25f * up : 0.84f + 0.32f * up;
    case Look::Finish::Lifted:
      return isOnEdge ? Brightest : 0.84f + 0.32f * up;
    case Look::Finish::Sunk:
      return isOnEdge ? 2.4f - 2.1f * up : 1 - 0.4f * Clamp01((up - 0.7f) / 0.3f);
    case Look::Finish::Pressed:
      return isOnEdge ? Brightest : 1 - 0.25f * up;
    case Look::Finish::Chosen:
      return isOnEdge ? 1.15f : 0.27f + 0.16f * up;
    case Look::Finish::Plain:
      return 1;
  }
}

Shared<Texture> DrawPlates() {
  constexpr float Radius = 9;
  constexpr Vector2 Half{Cell / 2, Height / 2};
  std::vector<std::uint8_t> rgba;
  for (int y = 0; y < Height; ++y) {
    for (int x = 0; x < Finishes * Pitch; ++x) {
      const int inCell = std::clamp(x % Pitch - Margin, 0, Cell - 1);  // the margin repeats the edge
      const Vector2 fromMiddle = glm::abs(Vector2(inCell, y) + 0.5f - Half);
      const Vector2 intoCorner = glm::max(fromMiddle - (Half - Radius), Vector2(0));
      // The distance to the rounded outline. In the leftmost column at mid-height, fromMiddle.x is
      // 11.5 and the arc's centre lies at 3, so 9 - 8.5 leaves 0.5. Deep inside it stays 9; beyond
      // the arc it turns negative and alpha fades to 0.
      const float inside = Radius - glm::length(intoCorner);
      const float up = (static_cast<float>(y) + 0.5f) / Height;
      const float shade = Shade(static_cast<Look::Finish>(x / Pitch), inside, up) / Brightest;
      const auto grey = static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(shade)));
      const auto alpha = static_cast<std::uint8_t>(RoundHalfEven(255 * Clamp01(inside + 0.5f)));
      rgba.insert(rgba.end(), {grey, grey, grey, alpha});
    }
  }
  const auto texture = Shared<Texture>::Make(Finishes * Pitch, Height, std::move(rgba));
  texture->repeats = false;
  return texture;
}

}  // namespace

Shared<Material> Look::PlateMaterial() {
  static const auto material = Shared<Material>::Make("Sprite", DrawPlates());
  return material;
}

void Look::AddPlate(Mesh& mesh, Vector2 bottomLeft, Vector2 topRight, Colour colour, Finish finish) {
  constexpr float Wide = Finishes * Pitch, EdgeOfPixel = 0.5f;
  const Vector2 size = topRight - bottomLeft;
  // At most half the shorter side, so that the rows and columns of a small plate don't cross: one
  // 0.04 high gets 0.02.
  const float radius = std::min({corner, size.x / 2, size.y / 2});
  const float x[] = {bottomLeft.x, bottomLeft.x + radius, topRight.x - radius, topRight.x};
  const float y[] = {bottomLeft.y, bottomLeft.y + radius, topRight.y - radius, topRight.y};
  const float left = static_cast<float>(static_cast<int>(finish) * Pitch + Margin);
  // The two middle values are equal, so one place in the cell is stretched over any width. For
  // Raised, left is 2 * 32 + 4 = 68, and the values are 68.5, 80, 80 and 91.5 of 224.
  const float across[] = {(left + EdgeOfPixel) / Wide, (left + Border) / Wide, (left + Border) / Wide,
                          (left + Cell - EdgeOfPixel) / Wide};
  constexpr float up[] = {0, static_cast<float>(Border) / Height, 1 - static_cast<float>(Border) / Height, 1};
  const Colour lit = colour * Colour{Brightest, Brightest, Brightest, 1};
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      mesh.AddQuad({x[column], y[row]}, {x[column + 1], y[row + 1]}, lit, {across[column], up[row]},
                   {across[column + 1], up[row + 1]});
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
    // Each corner starts at the angle where the last one ended: points 5 and 6 both stand at 90
    // degrees, but about different middles, and the straight side runs between them.
    const float angle = glm::half_pi<float>() * static_cast<float>(i - quarter) / Steps;
    const Vector2 way(std::sin(angle), std::cos(angle));  // clockwise from the top
    const Vector2 middle(quarter < 2 ? topRight.x - radius : bottomLeft.x + radius,
                         quarter % 3 == 0 ? topRight.y - radius : bottomLeft.y + radius);
    const Vector2 place = middle + way * radius;
    mesh.vertices.push_back({Vector3(place, 0), -Forward, (place - bottomLeft) / size, colour});
  }
  // The outline is convex, so a fan from its first point fills it: 24 points give 22 triangles.
  for (std::uint32_t i = first + 2; i < mesh.vertices.size(); ++i) {
    mesh.triangles.insert(mesh.triangles.end(), {first, i - 1, i});
  }
  mesh.Changed();
}
