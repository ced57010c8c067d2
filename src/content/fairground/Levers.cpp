/*
 * Builds mechanisms whose targets flip up or turn in place: two sets of shelves and a grid of
 * plates. Every shelf adds its boards and posts to one frame, which the caller shows once on the
 * stage, while the levers hang on the stage as parts of their own. Series and pace go unused.
 */
#include "content/fairground/Rides.h"

#include "content/fairground/Machinery.h"
#include "content/fairground/MovingParts.h"
#include "content/targets/Marks.h"
#include "engine/object/World.h"

using MovingParts::AddMark, MovingParts::AddPart, MovingParts::AddPosts, MovingParts::AddSun,
    MovingParts::FromMiddle;

namespace {

void AddLever(const Ref<SceneObject>& stage, Vector3 foot) {
  const auto lever = AddPart(stage, foot,
                             {.endless = false,
                              .pingPong = false,
                              .motionAxis = Right,
                              .speed = 320,
                              .motionLimit_positive = 90,
                              .motionLimit_negative = 0});
  // From 270° the motor's 90° bring it upright, with the mark 26 cm above the foot.
  lever->SetLocalAngles({270, 0, 0});  // it lies on its back
  Marks::AddPlain(NewObject("Stick", lever), {0, 0.1f, -0.02f}, {0.03f, 0.2f, 0.015f}, {0.45f, 0.3f, 0.2f});
  AddMark(lever, {0, 0.26f, 0});
}

void AddShelf(const Ref<SceneObject>& stage, Machinery& frame, float high, float away, int count,
              float apart) {
  // In centimetres, so apart * 50 is half a panel and the panels touch: 0.6 m gives 30, and seven
  // levers a side of 215, with 5 to spare.
  const float half = apart * 50, side = half * static_cast<float>(count) + 5;
  frame.Board(Machinery::Oak, Box(-side, -30, side, 30, 1), {0, high - 0.04f, -0.25f - away}, 3,
              AroundAxis(Right, 90));
  const Outline panel{{-half, 9, 0.3f}, {half, 9, 0.3f}, {half, -10, half * 0.7f}, {-half, -10, half * 0.7f}};
  for (int i = 0; i < count; ++i) {
    const float x = FromMiddle(i, count) * apart;
    frame.Board(i % 2 ? Machinery::Cream : Machinery::Red, panel, {x, high + 0.02f, 0.05f - away}, 2);
    frame.Knob({x, high + 0.02f, 0.06f - away}, 3.5f);
    AddLever(stage, {x, high, -away});
  }
  frame.Board(Machinery::Gold, Box(-side, -1.5f, side, 1.5f), {0, high + 0.1f, 0.05f - away}, 5);
  AddPosts(frame, high + 0.25f, away + 0.2f, side / 100 + 0.02f);
}

}  // namespace

void Rides::Shelves(const Ref<SceneObject>& stage, int, float) {
  // Eight in the middle row put its levers into the gaps of the others: at ±0.3 m, where seven
  // stand at 0 and ±0.6.
  constexpr int Each[] = {7, 8, 7};
  Machinery frame;
  for (int row = 0; row < 3; ++row) {
    AddShelf(stage, frame, 0.6f + 0.8f * static_cast<float>(row), 0.25f * static_cast<float>(row), Each[row],
             0.6f);
  }
  frame.Show(stage);
}

void Rides::Nine(const Ref<SceneObject>& stage, int, float) {
  Machinery frame;
  for (int row = 0; row < 3; ++row) {
    // From the top down: 2.2, 1.4 and 0.6 m high, each row 25 cm further forward.
    AddShelf(stage, frame, 2.2f - 0.8f * static_cast<float>(row), 0.5f - 0.25f * static_cast<float>(row), 3,
             1.1f);
  }
  frame.Show(stage);
}

void Rides::Turners(const Ref<SceneObject>& stage, int, float) {
  for (int i = 0; i < 9; ++i) {
    // Columns come from i % 3, rows from i / 3, the lowest first: i = 5 lies at (1.1, 1.65).
    const Vector3 middle(FromMiddle(i % 3, 3) * 1.1f, 1.65f + FromMiddle(i / 3, 3) * 0.85f, 0);
    const auto plate = AddPart(stage, middle,
                               {.endless = false,
                                .pingPong = false,
                                .speed = 240,
                                .motionLimit_positive = 90,
                                .motionLimit_negative = 0});
    AddSun(plate, 0.4f);
    AddMark(plate, {0, 0.2f, 0.05f});
  }
}
