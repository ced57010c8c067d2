#include "content/weapons/Furnishings.h"

using enum Finish;

void Furnishings::Rail(Part& part, Finish finish, float from, float to, float foot, float roll) {
  constexpr float Pitch = 10, Tooth = 4.8f;
  const size_t first = part.Count();
  part[finish].Bar({{-7.6f, foot, 0.2f}, {7.6f, foot, 0.2f}, {7.6f, foot + 5, 0.2f}, {-7.6f, foot + 5, 0.2f}},
                   from, to, {0.3f, 0.3f, 1});
  const Outline tooth{{-7.6f, foot + 2.4f, 0},   {7.6f, foot + 2.4f, 0},     {10.6f, foot + 5, 0.3f},
                      {8.4f, foot + 7.6f, 0.3f}, {-8.4f, foot + 7.6f, 0.3f}, {-10.6f, foot + 5, 0.3f}};
  for (float x = from; x + Tooth <= to + 0.1f; x += Pitch)
    part[finish].Bar(tooth, x, x + Tooth, {0.3f, 0.3f, 1});
  if (roll != 0) Roll(part, first, roll);
}

void Furnishings::Roll(Part& part, size_t firstVertex, float degrees) {
  const float angle = glm::radians(degrees), sine = std::sin(angle), cosine = std::cos(angle);
  part.Bend(firstVertex, [sine, cosine](Vector3 at) {
    return Vector3(at.x, at.y * cosine - at.z * sine, at.y * sine + at.z * cosine);
  });
}

void Furnishings::Slots(Part& part, float from, float to, float radius, int count, float degrees) {
  for (int i = 0; i < count; ++i) {
    const size_t slot = part.Count();
    part[Bore].Plate(Box(from, -1.6f, to, 1.6f, 1.5f), radius - 1, radius - 0.04f, {0.05f, 0.05f, 1});
    Roll(part, slot, degrees + 360.0f / static_cast<float>(count) * static_cast<float>(i));
  }
}

void Furnishings::Hole(Part& part, Vector2 at, float radius, float degrees) {
  const size_t hole = part.Count();
  part[Bore].Turned({{0, 0}, {0.8f, radius, 0}, {0.8f, 0}}, 0, 0, 10);
  part.Bend(hole, [at](Vector3 place) { return Vector3(at.x + place.y, at.y + place.x, place.z); });
  Roll(part, hole, degrees);
}

void Furnishings::Trigger(Model& model, Finish finish, Vector2 hinge, float length, float halfWidth) {
  Part& trigger = model.Add("Trigger", {hinge, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  const auto at = [&](float x, float down, float round) {
    return Corner{hinge.x + x * length / 32, hinge.y - down * length, round};
  };
  trigger[finish].Plate({at(-6, 0, 1.5f), at(6, 0, 1.5f), at(3.6f, 0.42f, 12), at(10, 0.93f, 1.6f),
                         at(6, 1, 1.6f), at(-3.6f, 0.52f, 14)},
                        -halfWidth, halfWidth, {1.4f, 1.8f, 4});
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

void Furnishings::Loop(Part& part, Vector3 at, float wide, float drop) {
  const float half = wide / 2;
  Wire(part, Steel,
       {at + Vector3(-half * 0.6f, 2, 0), at + Vector3(-half, -drop * 0.6f, 0), at + Vector3(0, -drop, 0),
        at + Vector3(half, -drop * 0.6f, 0), at + Vector3(half * 0.6f, 2, 0)},
       1.6f, 6);
}

void Furnishings::Cartridge(Part& part, const Round& round, Vector3 base) {
  const float x = base.x;
  part[Brass].Turned({{x, 0},
                      {x, round.rim, 0.3f},
                      {x + round.shoulder, round.body, 1},
                      {x + round.neckStart, round.neck, 1},
                      {x + round.caseLength, round.neck, 0.1f},
                      {x + round.caseLength, 0}},
                     base.y, base.z, 8);
  const float bullet = round.length - round.caseLength, thick = round.neck - 0.3f;
  part[Copper].Turned({{x + round.caseLength - 1, 0},
                       {x + round.caseLength - 1, thick, 0.1f},
                       {x + round.caseLength + bullet * 0.4f, thick * 0.92f, 8},
                       {x + round.length, thick * 0.2f, 0.5f},
                       {x + round.length, 0}},
                      base.y, base.z, 8);
}
