/*
 * Builds each fan as a small tree of objects, one for every part that moves by itself, with its
 * own Joinery and, where it moves, its own motor. Shapes are laid out around the origin of the
 * object they belong to, so turning the object turns them around their hub. What hangs from a
 * moving object moves along with it. The light is looked up once, while building, and stays in the
 * colours afterwards.
 */
#include "content/places/Fans.h"

#include <cmath>

#include "engine/object/World.h"
#include "simulator/parts/Motors.h"

using enum Finish;

namespace {

// Its parts are lit as they are at first.
void Show(Joinery& parts, const Ref<SceneObject>& object, Vector3 place, const Joinery::LightAt& light) {
  // The points are measured from the part's own origin, but the light is asked for in the room, so
  // the place of that origin is added first.
  parts.Show(object, [&](Vector3 point, Vector3 normal) { return light(place + point, normal); });
}

// Like spokes, around z.
void AddBlades(Joinery& parts, Finish finish, int count, float from, float to, float width) {
  for (int i = 0; i < count; ++i) {
    const float degrees = 360 * static_cast<float>(i) / static_cast<float>(count);
    // The box is as long as from hub to tip and sits halfway between: from 0.02 to 0.13 it is 0.11
    // long, with its middle at 0.075.
    const float angle = glm::radians(degrees), middle = (from + to) / 2;
    parts.Box(finish, {std::cos(angle) * middle, std::sin(angle) * middle, 0}, {to - from, width, 0.006f},
              degrees, 0.002f);
  }
}

}  // namespace

void Fans::AddOnDesk(const Ref<SceneObject>& room, Vector3 foot, const Joinery::LightAt& light) {
  constexpr float Height = 0.27f, Cage = 0.15f;
  const auto fan = NewObject("Fan", room);
  fan->SetLocalPosition(foot);
  Joinery stand;
  stand.Drum(Iron, {0, 0.012f, 0.02f}, {0.17f, 0.024f, 0.17f});
  stand.Box(Iron, {0, Height / 2, 0.045f}, {0.022f, Height, 0.022f});
  Show(stand, fan, foot, light);

  // The wires and blades hang from the head, so they sway with it while the stand keeps still.
  const auto head = NewObject("Head", fan);
  head->SetLocalPosition({0, Height, 0});
  const auto sways = head->Add<Motor_RotateSpecial>();
  sways->rotationAxis = Up;
  sways->speed = 12;
  sways->reversalDelay = 0.6f;
  Joinery housing;
  housing.Box(Olive, {0, 0, 0.06f}, {0.09f, 0.09f, 0.10f}, 0, 0.02f);
  constexpr int Sides = 20;
  for (int i = 0; i < Sides; ++i) {  // the rim of the cage
    // Twenty flat pieces, 0.05 long, close the circle: its way around is 0.94, so each has to
    // cover only 0.047.
    const float degrees = 360.0f * static_cast<float>(i) / Sides, angle = glm::radians(degrees);
    housing.Box(Iron, {std::cos(angle) * Cage, std::sin(angle) * Cage, 0}, {0.006f, 0.05f, 0.05f}, degrees,
                0.002f);
  }
  Show(housing, head, foot + Up * Height, light);
  const auto wires = NewObject("Wires", head);
  wires->SetLocalPosition({0, 0, -0.028f});
  Joinery spokes;
  AddBlades(spokes, Iron, Sides, 0.02f, Cage, 0.003f);
  Show(spokes, wires, foot + Up * Height, light);

  const auto blades = NewObject("Blades", head);
  blades->Add<SimpleMovementHandler>()->rotateSpeed = 700;
  Joinery wheel;
  wheel.Box(Iron, Zero, {0.045f, 0.045f, 0.03f}, 0, 0.01f);
  AddBlades(wheel, Plaster, 4, 0.02f, 0.13f, 0.07f);
  Show(wheel, blades, foot + Up * Height, light);
}

void Fans::AddAtCeiling(const Ref<SceneObject>& room, Vector3 top, const Joinery::LightAt& light) {
  constexpr float Rod = 0.22f;
  const auto fan = NewObject("Fan", room);
  fan->SetLocalPosition(top);
  Joinery rod;
  rod.Box(Iron, {0, -Rod / 2, 0}, {0.03f, Rod, 0.03f});
  Show(rod, fan, top, light);
  const auto blades = NewObject("Blades", fan);
  blades->SetLocalPosition({0, -Rod, 0});
  // AddBlades lays a wheel around z. A quarter turn about x brings that axis upright, so the
  // blades lie flat under the rod.
  blades->SetLocalAngles({90, 0, 0});
  blades->Add<Motor_Rotator>()->speed = 110;
  Joinery wheel;
  wheel.Box(Iron, Zero, {0.13f, 0.13f, 0.07f}, 0, 0.02f);
  AddBlades(wheel, Timber, 4, 0.05f, 0.62f, 0.13f);
  Show(wheel, blades, top - Up * Rod, light);
}
