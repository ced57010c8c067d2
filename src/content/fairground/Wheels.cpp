/*
 * Builds wheels whose targets ride on the rim, with a stand of legs, motor and strap behind them.
 * A wheel is a turning part on the stage, and each target gets a part of its own on the rim which
 * turns back at the same speed. The stands don't move, so they are gathered in one Machinery and
 * shown once all wheels are added.
 */
#include "content/fairground/Rides.h"

#include "content/fairground/Booth.h"
#include "content/fairground/Machinery.h"
#include "content/fairground/MovingParts.h"

using MovingParts::AddMark, MovingParts::AddPart, MovingParts::AddSun, MovingParts::Turning;

namespace {

// Two legs with a bearing on top, and a strap that comes up from the motor at their feet.
void AddStand(Machinery& stand, Vector3 axle) {
  // The legs lean from 52 cm aside at the floor to 4 cm at the axle. At 0.4 of the height their
  // middles are 32.8 cm aside, so the crossbar, which reaches 31.2, ends on them.
  constexpr float Behind = 0.2f, Splay = 52;  // metres, centimetres
  const Vector3 foot(axle.x, Booth::Floor, axle.z - Behind), motor = foot + Vector3(0, 0.28f, 0.08f);
  const float high = (axle.y - Booth::Floor) * 100;
  for (const float side : {-1.0f, 1.0f}) {
    const float x = side * Splay;
    stand.Board(Machinery::Blue, {{x - 6, 0}, {x + 6, 0}, {side * 4 + 4, high}, {side * 4 - 4, high}}, foot,
                5);
  }
  stand.Board(Machinery::Blue, Box(-Splay * 0.6f, high * 0.4f, Splay * 0.6f, high * 0.4f + 7), foot, 4);
  stand.Board(Machinery::Oak, Box(-Splay - 12, 0, Splay + 12, 7, 1), foot, 14);
  stand.Board(Machinery::Red, Box(-17, 6, 17, 46, 3), foot - Forward * 0.12f, 16);
  stand.Board(Machinery::Gold, Circle(0, 0, 8), motor, 6);
  stand.Board(Machinery::Gold, Circle(0, 0, 14), axle - Forward * (Behind - 0.08f), 6);
  // Both ends lie 0.12 m behind the axle, motor and bearing alike, so the strap runs in one plane.
  // Whoever moves one in depth must move the other.
  stand.Strap(motor, axle - Forward * (Behind - 0.08f), 0.1f);
  stand.Turned(Machinery::Oak, {{0, 4}, {Behind * 100, 4}}, axle - Forward * Behind, Forward);
}

Ref<SceneObject> AddWheel(const Ref<SceneObject>& stage, Vector3 middle, float radius, int count,
                          float speed) {
  constexpr float Rim = 3.5f;  // centimetres to both sides
  const auto wheel = AddPart(stage, middle, Turning(speed));
  const float apart = 360 / static_cast<float>(count), wide = radius * 100;
  Machinery wood;
  for (int i = 0; i < count; ++i) {
    const float turn = apart * static_cast<float>(i);
    const Vector3 way = AroundAxis(Forward, turn) * Up;
    wood.Spindle(i % 2 ? Machinery::Gold : Machinery::Cream, way * radius * 0.3f, way * radius, 2.8f);
    // Two pieces of rim for each spoke, in changing colours: with 10 spokes that is 20 pieces of
    // 18 degrees, and the colours also meet correctly where the circle closes.
    for (const float half : {0.0f, 0.5f}) {
      wood.Board(half > 0 ? Machinery::Red : Machinery::Cream,
                 Bow({0, 0}, wide - Rim, wide + Rim, turn + half * apart, turn + (half + 0.5f) * apart, 0.2f),
                 Zero, 3);
    }
    wood.Knob(way * radius + Forward * 0.015f, 4);
    // The part turns against the wheel at exactly its speed, so the two cancel out and the target
    // stays upright. The mark lies 6 cm in front, clear of the rim and its knobs.
    AddMark(AddPart(wheel, way * radius, Turning(-speed)), {0, 0, 0.06f});
  }
  wood.Board(Machinery::Gold, Circle(0, 0, wide * 0.45f), Zero, 2);
  wood.Knob({0, 0, 0.035f}, 6);
  wood.Show(wheel);
  return wheel;
}

}  // namespace

// Their passengers stay upright.
void Rides::Wheels(const Ref<SceneObject>& stage, int series, float pace) {
  constexpr float High = 1.68f;
  const float speed = 22 * pace;
  Machinery stand;
  const auto add = [&](float x, float radius, int count, float turning) {
    AddStand(stand, {x, High, 0});
    AddSun(AddWheel(stage, {x, High, 0}, radius, count, turning), radius * 0.42f);
  };
  if (series == 1) {
    add(0, 1.05f, 10, speed);
  } else if (series == 2) {
    for (const float side : {-1.0f, 1.0f}) add(side * 1.3f, 0.85f, 6, side * speed);
  } else {
    // 9 targets on the big wheel and 4 on a small one, which turns the other way 0.12 m in front
    // of it. The small one gets no stand, as it shares the axle of the big one.
    add(0, 1.12f, 9, speed);
    AddSun(AddWheel(stage, {0, High, 0.12f}, 0.55f, 4, -speed), 0.24f);
  }
  stand.Show(stage);
}
