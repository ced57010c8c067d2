#include "content/weapons/Details.h"

#include <cmath>

namespace {

void Put(Shape& shape, Details::On on, const Outline& outline, float surface, float height, Edge edge) {
  if (on != Details::On::Left) shape.OnRight(outline, surface, height, edge);
  if (on != Details::On::Right) shape.OnLeft(outline, surface, height, edge);
}

}  // namespace

void Details::Pin(Part& part, Finish finish, Vector2 at, float radius, float surface, On on) {
  Put(part[finish], on, Circle(at.x, at.y, radius), surface, 0.3f, Crisp);
}

void Details::Screw(Part& part, Finish finish, Vector2 at, float radius, float surface, On on,
                    float degrees) {
  constexpr float Height = 0.6f;
  Put(part[finish], on, Circle(at.x, at.y, radius), surface, Height, {0.5f, 0.4f, 2});
  const float angle = glm::radians(degrees);
  const Vector2 along = Vector2(std::cos(angle), std::sin(angle)) * radius * 0.86f,
                across = Vector2(-std::sin(angle), std::cos(angle)) * std::max(0.35f, radius * 0.16f);
  Outline slot;
  for (const Vector2& corner : {along + across, across - along, -along - across, along - across}) {
    slot.push_back({at.x + corner.x, at.y + corner.y, 0.1f});
  }
  Put(part[Finish::Bore], on, slot, surface, Height + 0.04f, {0.03f, 0.03f, 1});
}

void Details::Ridges(Part& part, Finish finish, float from, float to, int count, Vector2 bottomAndTop,
                     float surface, float lean, On on) {
  const float apart = (to - from) / static_cast<float>(count), wide = apart * 0.55f;
  for (int i = 0; i < count; ++i) {
    const float x = from + apart * static_cast<float>(i);
    Put(part[finish], on,
        {{x, bottomAndTop.x, 0.3f},
         {x + wide, bottomAndTop.x, 0.3f},
         {x + wide + lean, bottomAndTop.y, 0.3f},
         {x + lean, bottomAndTop.y, 0.3f}},
        surface, 0.45f, {0.4f, 0.45f, 2});
  }
}

void Details::SightDot(Part& part, Finish finish, Vector3 at, float radius) {
  part[finish].Turned({{at.x - 0.12f, 0}, {at.x - 0.12f, radius, 0.05f}, {at.x + 0.5f, radius}}, at.y, at.z,
                      12);
}

void Details::Bore(Part& part, float mouth, float radius) {
  part[Finish::Bore].Turned(
      {{mouth - 8, 0}, {mouth - 8, radius + 0.3f}, {mouth - 3, radius + 0.3f}, {mouth - 3, 0}});
}

void Details::Spring(Part& part, Finish finish, float from, float to, float radius, float height, int coils) {
  Outline profile{{from, 0}};
  const float apart = (to - from) / static_cast<float>(coils);
  for (int i = 0; i < coils; ++i) {
    const float x = from + apart * static_cast<float>(i);
    profile.push_back({x + apart * 0.1f, radius - 1.2f, 0});
    profile.push_back({x + apart * 0.5f, radius + 0.4f, apart * 0.3f});
  }
  profile.push_back({to, 0});
  part[finish].Turned(profile, height, 0, 12);
}
