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
  part.Bend(hole, [at](Vector3 place) { return Vector3(at.x + place.y, at.y + place.x, place.z); });
  Roll(part, hole, degrees);
}

void Furnishings::FoldingSights(Model& model, Finish finish, float rear, float front, float railTop) {
  for (const bool isRear : {true, false}) {
    const float x = isRear ? rear : front, foot = railTop - 2, low = railTop + 7, top = railTop + 33;
    const Vector3 hinge(x, low, 0);
    Part& sight = model.Add(isRear ? "RearSight" : "FrontSight", hinge);
    sight.movement = {.turn = {isRear ? -88.0f : 88.0f, 0, 0}};
    const float away = isRear ? -1.0f : 1.0f;  // the upper part leaves room to fold
    sight[finish].Plate({{x - 3, foot, 1}, {x + 3, foot, 1}, {x + 4, low + 3, 3}, {x - 4, low + 3, 3}}, -12,
                        12, {1, 1.4f, 2});
    if (isRear) {
      sight[finish].Bar(
          {{-8, low}, {8, low}, {8, top - 9, 2}, {6, top - 3, 4}, {-6, top - 3, 4}, {-8, top - 9, 2}},
          x - 2.5f, x + 2.5f, {0.7f, 0.7f, 2}, {Circle(0, top - 9, 2.6f)});
    } else {
      sight[finish].Sheet(Circle(x, 0, 1.2f), low, top - 8, {0.3f, 0.3f, 1});
      sight[finish].Sheet(Circle(x, 0, 2.8f), low, top - 18, Crisp);
    }
    for (const float side : {-1.0f, 1.0f})
      sight[finish].Plate(
          {{x - 4, low, 1}, {x + 4, low, 1}, {x + 3 - away, top - 4, 3}, {x - 3 - away, top - 4, 3}},
          side * 9 - 1.4f, side * 9 + 1.4f, Crisp);
  }
}

void Furnishings::Wire(Part& part, Finish finish, const std::vector<Vector3>& places, float radius,
                       int sides) {
  std::vector<Shape::Knot> knots;
  for (const Vector3& at : places) knots.push_back({at, radius});
  part[finish].Hose(knots, sides);
}
