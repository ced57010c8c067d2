// What paint, wheels and years leave on pavement. Each mark is drawn as wide as a pixel at least from where a
// player stands, and as much paler: so no thin line breaks into dashes where it is seen at a flat angle.
#pragma once

#include <span>

#include "content/places/Terrain.h"

class Markings {
 public:
  // On flat ground at that height, whose own tint shows through. They belong before the ground in its mesh,
  // so that nothing is painted twice, and what is added first lies on the rest.
  Markings(Mesh& ground, float height, Terrain::TintAt tintOfGround)
      : ground_(ground), height_(height + Thick), tintOfGround_(std::move(tintOfGround)) {}

  // Along x and z, in metres. Colours are parts of the ground's.
  void Line(std::span<const Vector2> way, float wide, Colour colour);
  void Line(Vector2 from, Vector2 to, float wide, Colour colour);
  void Tyres(std::span<const Vector2> way);  // of something heavy that went around corners
  void Stain(Vector2 middle, float radius, Colour colour);

 private:
  static constexpr float Thick = 0.025f;  // all of them together, in metres

  Mesh::Vertex At(Vector2 point, Colour colour, float part) const;

  Mesh& ground_;
  float height_;  // of the last one
  Terrain::TintAt tintOfGround_;
};
