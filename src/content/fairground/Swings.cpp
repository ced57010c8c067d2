/*
 * Builds the two mechanisms that swing about a pivot: pendulums below a beam, and seesaws stacked
 * one above the other. Each arm or plank is a moving part which carries its own wood and its
 * marks, so targets swing along with it. What stands still is gathered apart and shown on the
 * stage at the end. Angles are in degrees, outlines in centimetres and places in metres.
 */
#include "content/fairground/Rides.h"

#include "content/fairground/Booth.h"
#include "content/fairground/Machinery.h"
#include "content/fairground/MovingParts.h"

using MovingParts::AddMark, MovingParts::AddPart, MovingParts::AddPosts, MovingParts::AddSun,
    MovingParts::FromMiddle, MovingParts::Swinging;

void Rides::Pendulums(const Ref<SceneObject>& stage, int series, float pace) {
  const int count = series == 1 ? 5 : 6;
  constexpr float High = 2.72f, Reach = 24, Wide = 4.1f, Aside = 0.14f, Apart = 0.62f;
  Machinery frame;
  AddPosts(frame, High + 0.1f, -0.1f);
  frame.Board(Machinery::Red, Box(-250, -9, 250, 9, 1), {0, High, 0}, 8);
  for (const float y : {-0.1f, 0.1f}) {
    frame.Board(Machinery::Gold, Box(-250, -1.5f, 250, 1.5f), {0, High + y, 0}, 10);
  }
  for (int i = 0; i < count; ++i) {
    // Neighbours hang 0.28 m apart in depth, since their ways cross: at 24 degrees the end of a
    // long arm is 0.79 m aside, and six arms are only 0.68 m apart.
    const float x = FromMiddle(i, count) * Wide / static_cast<float>(count), z = i % 2 ? Aside : -Aside;
    const float length = i % 2 ? 1.45f : 1.95f, from = 0.3f * FromMiddle(i, count);
    frame.Turned(Machinery::Gold, {{0, 3}, {2 * Aside * 100, 3}}, {x, High, -Aside}, Forward);
    const auto arm = AddPart(stage, {x, High, z}, Swinging(Reach, 34 * pace, from));
    Machinery wood;
    const float end = -length * 100;
    wood.Board(i % 2 ? Machinery::Cream : Machinery::Blue, {{-2, end}, {2, end}, {3.5f, 0}, {-3.5f, 0}},
               {0, 0, -0.03f}, 2);
    wood.Board(Machinery::Gold, Circle(0, 0, 7), {0, 0, -0.02f}, 4);
    // Series 1 has 3, 2, 3, 2, 3 targets, 13 in all; the other series have 6 times 2. Only the
    // long arms have room for a third, at -1.95, -1.33 and -0.71.
    const int targets = series == 1 && i % 2 == 0 ? 3 : 2;
    for (int target = 0; target < targets; ++target) {
      const float y = Apart * static_cast<float>(target) - length;
      wood.Board(Machinery::Blue, Circle(0, 0, 8), {0, y, -0.03f}, 3);
      AddMark(arm, {0, y, 0});
    }
    wood.Show(arm);
  }
  frame.Show(stage);
}

void Rides::Seesaws(const Ref<SceneObject>& stage, int, float pace) {
  constexpr int Seesaws = 3, Seats = 4;
  constexpr float Half = 205;  // centimetres
  Machinery stand;
  for (int i = 0; i < Seesaws; ++i) {
    const float high = 0.75f + 0.78f * static_cast<float>(i), away = 0.2f * static_cast<float>(i);
    stand.Post({0, Booth::Floor, -0.12f - away}, high - Booth::Floor);
    // At 9 degrees the ends of a plank rise and sink by 0.32 m. With 0.78 m between planks, 0.14 m
    // remain even if two neighbours tilt against each other.
    const auto plank =
        AddPart(stage, {0, high, -away}, Swinging(9, 11 * pace, 0.6f * FromMiddle(i, Seesaws)));
    Machinery wood;
    wood.Board(
        i % 2 ? Machinery::Blue : Machinery::Red,
        {{-Half, 3.5f, 0.5f}, {-Half, -1, 2}, {-25, -9, 40}, {25, -9, 40}, {Half, -1, 2}, {Half, 3.5f, 0.5f}},
        Zero, 7);
    wood.Board(Machinery::Gold, Box(-Half - 2, 2, Half + 2, 4.5f, 0.5f), Zero, 10);
    for (int seat = 0; seat < Seats; ++seat) {
      const float x = FromMiddle(seat, Seats) * 1.15f;
      wood.Board(Machinery::Cream, Box(-11, 0, 11, 3, 1), {x, 0.04f, 0}, 6);
      AddMark(plank, {x, 0.18f, 0});
    }
    wood.Knob({0, 0, 0.04f}, 5);
    wood.Show(plank);
    AddSun(plank, 0.17f);
  }
  stand.Show(stage);
}
