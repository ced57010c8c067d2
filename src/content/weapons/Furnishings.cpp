/*
 * Builds wires and holes for a part; a hole is made at the origin, then moved and rolled by
 * bending just the vertices added since its count was taken.
 */
#include "content/weapons/Furnishings.h"

using enum Finish;

void Furnishings::Roll(Part& part, size_t firstVertex, float degrees) {
  const float angle = glm::radians(degrees), sine = std::sin(angle), cosine = std::cos(angle);
  part.Bend(firstVertex, [sine, cosine](Vector3 at) {
    return Vector3(at.x, at.y * cosine - at.z * sine, at.y * sine + at.z * cosine);
  });
}

void Furnishings::Hole(Part& part, Vector2 at, float radius, float degrees) {
  const size_t hole = part.Count();
  part[Bore].Turned({{0, 0}, {0.8f, radius, 0}, {0.8f, 0}}, 0, 0, 10);
  // Swapping x and y turns the disc's face up. Roll comes after, as it turns around the bore.
  part.Bend(hole, [at](Vector3 place) { return Vector3(at.x + place.y, at.y + place.x, place.z); });
  Roll(part, hole, degrees);
}

void Furnishings::Wire(Part& part, Finish finish, const std::vector<Vector3>& places, float radius,
                       int sides) {
  std::vector<Shape::Knot> knots;
  for (const Vector3& at : places) knots.push_back({at, radius});
  part[finish].Hose(knots, sides);
}
