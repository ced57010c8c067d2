// What paint, wheels and years leave on pavement. Each mark is drawn as wide as a pixel at least from where a
// player stands, and as much paler: so no thin line breaks into dashes where it is seen at a flat angle.
#pragma once

#include <array>
#include <span>

#include "content/places/Terrain.h"

class Markings {
 public:
  // On flat ground at that height, whose own tint shows through. What is added first lies on the rest. The
  // player stands at x and z.
  Markings(Mesh& ground, float height, const Terrain::TintAt& tintOfGround, Vector2 player)
      : ground_(ground), height_(height + Thick), tintOfGround_(tintOfGround), player_(player) {}

  // Along x and z, in metres. Colours are parts of the ground's.
  void Line(std::span<const Vector2> way, float wide, Colour colour, float soft = 0);  // its edges
  void Line(Vector2 from, Vector2 to, float wide, Colour colour);
  void Paint(Vector2 from, Vector2 to, float wide, Colour colour);  // that years have worn off in places
  void Joint(Vector2 from, Vector2 to, float wide, Colour colour);  // too thin for edges of its own
  // Apart from each other.
  void Cracks(std::span<const std::vector<Vector2>> ways, float wide, Colour colour);
  void Tyres(std::span<const Vector2> way);  // of something heavy that went around corners
  void Stain(Vector2 middle, float radius, Colour colour);

 private:
  static constexpr float Thick = 0.025f;  // all of them together, in metres

  struct Spot {
    float aside, part;  // how far from the middle of a line, and how much of its colour is there
  };
  static std::array<Spot, 4> Faded(float wide, float pixel, float soft);
  void Weave(std::uint32_t first, std::uint32_t columns);  // vertices that were added row by row
  void AddThin(std::span<const Vector2> way, float wide, Colour colour);
  Mesh::Vertex At(Vector2 point, Colour colour, float part) const;

  Mesh& ground_;
  float height_;  // of the last one
  const Terrain::TintAt& tintOfGround_;
  Vector2 player_;
};
