#include "content/fairground/Mechanisms.h"

#include <fmt/format.h>

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/fairground/Booth.h"
#include "content/fairground/Machinery.h"
#include "content/targets/Cutout.h"
#include "content/targets/Marks.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/SideshowMechanismMotor.h"
#include "range/targets/Sideshow_PopUpBoxHandler.h"

namespace {

constexpr Colour White{0.97f, 0.95f, 0.9f}, Red{0.82f, 0.1f, 0.07f}, Yellow{1, 0.78f, 0.1f};

// ---- Parts. The stage's z points to the player.

Ref<SceneObject> AddPart(const Ref<SceneObject>& carrier, Vector3 place, const MechanismMotion& motion) {
  const auto part = NewObject("Part", carrier);
  part->SetLocalPosition(place);
  static_cast<MechanismMotion&>(*part->Add<SideshowMechanismMotor>()) = motion;
  return part;
}

// Where a target comes.
void AddMark(const Ref<SceneObject>& carrier, Vector3 place) {
  const auto mark = NewObject("Mark", carrier);
  mark->Retag("Target");
  mark->SetLocalPosition(place);
}

MechanismMotion Turning(float speed, Vector3 axis = Forward) {
  return {.startOnSpawn = true, .pingPong = false, .motionAxis = axis, .speed = speed};
}

// Forth and back, from anywhere between the ends of its way.
MechanismMotion Swinging(float reach, float speed, float from) {
  return {.startOnSpawn = true,
          .smoothReversal = true,
          .speed = speed,
          .motionLimit_positive = reach,
          .motionLimit_negative = -reach,
          .startingOffset = from * reach};
}
MechanismMotion Gliding(Vector3 axis, float reach, float speed, float from) {
  MechanismMotion motion = Swinging(reach, speed, from);
  motion.translateInsteadOfRotate = true;
  motion.motionAxis = axis;
  return motion;
}

float FromMiddle(int index, int count) {
  return static_cast<float>(index) - static_cast<float>(count - 1) / 2;
}

// A painted board with hidden things behind it, which stops shots. Its table is in centimetres.
void AddBoard(const Ref<SceneObject>& carrier, const Cutout& paint, const Outline& outline, Vector3 place,
              Vector3 solid = Zero) {
  const auto board = NewObject("Board");
  paint.Cut(board, outline, 1.5f);
  board->SetParent(carrier, false);
  board->SetLocalPosition(place);
  if (solid == Zero) return;
  board->Retag("Impact_Wood");
  const auto collider = board->Add<BoxCollider>();
  collider->SetCentre({0, solid.y / 2, 0});
  collider->SetSize(solid);
}

// On both sides, to carry what lies between them.
void AddPosts(Machinery& frame, float high, float away, float side = 2.5f) {
  for (const float x : {-side, side}) frame.Post({x, Booth::Floor, -0.1f - away}, high - Booth::Floor);
}

// ---- Wheels, whose passengers stay upright

void AddSun(const Ref<SceneObject>& wheel, float radius) {
  constexpr float Size = 50;
  static const Cutout sun = [] {
    Cutout board({-Size, -Size}, {Size, Size});
    board.paint.Fill(Canvas::Box({0, 0}, {200, 200}), White);
    board.paint.Fill(
        [](Vector2 point) { return glm::length(point) * std::sin(std::atan2(point.x, point.y) * 8) / 8; },
        Red);
    board.paint.Fill(Canvas::Ring({0, 0}, Size - 2, 5), Yellow);
    board.paint.Fill(Canvas::Disc({0, 0}, 17), Yellow);
    board.paint.Fill(Canvas::Star({0, 0}, 14), Red);
    board.Dry();
    return board;
  }();
  const auto board = NewObject("Sun");
  sun.Cut(board, Circle(0, 0, Size - 0.5f), 2);
  board->SetParent(wheel, false);
  board->SetLocalScale({radius * 100 / Size, radius * 100 / Size, 1});
  board->SetLocalPosition({0, 0, 0.03f});
}

// Two legs with a bearing on top, and a strap that comes up from the motor at their feet.
void AddStand(Machinery& stand, Vector3 axle) {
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
    for (const float half : {0.0f, 0.5f}) {
      wood.Board(half > 0 ? Machinery::Red : Machinery::Cream,
                 Bow({0, 0}, wide - Rim, wide + Rim, turn + half * apart, turn + (half + 0.5f) * apart, 0.2f),
                 Zero, 3);
    }
    wood.Knob(way * radius + Forward * 0.015f, 4);
    AddMark(AddPart(wheel, way * radius, Turning(-speed)), {0, 0, 0.06f});
  }
  wood.Board(Machinery::Gold, Circle(0, 0, wide * 0.45f), Zero, 2);
  wood.Knob({0, 0, 0.035f}, 6);
  wood.Show(wheel);
  return wheel;
}

void BuildWheels(const Ref<SceneObject>& stage, int series, float pace) {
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
    add(0, 1.12f, 9, speed);
    AddSun(AddWheel(stage, {0, High, 0.12f}, 0.55f, 4, -speed), 0.24f);
  }
  stand.Show(stage);
}

// ---- Rows that swim on waves

void AddWaves(const Ref<SceneObject>& carrier, Vector3 place, int row) {
  constexpr float Side = 260, High = 24, Wave = 40;  // centimetres
  static const Outline outline = [] {
    constexpr int Steps = 6;  // of each wave
    Outline waves{{Side, 0, 0.5f}, {-Side, 0, 0.5f}};
    for (int i = 0; i <= 2 * Side / Wave * Steps; ++i) {
      const float part = glm::two_pi<float>() * static_cast<float>(i) / Steps;
      // Steeper on one side, as if they rolled on.
      waves.push_back({static_cast<float>(i) * Wave / Steps - Side + 3 * std::cos(part),
                       High - 6 - 6 * std::sin(part), 0.1f});
    }
    return waves;
  }();
  static const Cutout paint = [] {
    Cutout board({-Side, 0}, {Side, High});
    board.paint.Fill(Canvas::Box({0, 0}, {2 * Side, 100}), White);
    board.paint.Fill(Cutout::Within(outline), {0.1f, 0.42f, 0.75f}, 2.2f);
    for (float x = -Side; x < Side; x += Wave) {
      board.paint.Fill(Canvas::Stroke({x + 6, 6}, {x + 20, 8}, 1.6f), {0.4f, 0.7f, 0.92f});
    }
    board.Dry();
    return board;
  }();
  const auto sea = AddPart(carrier, place, Gliding(Right, 0.07f, 0.07f, row % 2 ? -0.5f : 0.5f));
  AddBoard(sea, paint, outline, Zero, {2 * Side / 100, (High - 6) / 100, 0.02f});
}

void BuildRails(const Ref<SceneObject>& stage, int series, float pace) {
  const int rows = series % 2 ? 3 : 4, each = series < 3 ? 8 : 9;
  const float apart = rows == 3 ? 0.82f : 0.63f;
  constexpr float Lowest = 0.55f, Between = 0.5f, Deep = 0.16f;
  Machinery frame;
  for (int row = 0; row < rows; ++row) {
    const float away = Deep * static_cast<float>(row), high = Lowest + apart * static_cast<float>(row);
    const float side = row % 2 ? -1.0f : 1.0f;
    const auto rail = AddPart(stage, {0, high, -away}, Gliding(Right, 0.36f, 0.32f * pace, 0.5f * side));
    Machinery pegs;
    for (int i = 0; i < each; ++i) {
      const float x = FromMiddle(i, each) * Between;
      AddMark(rail, {x, 0.3f, 0});
      pegs.Board(Machinery::Oak, Box(-1.3f, 5, 1.3f, 24), {x, 0, -0.02f}, 1.5f);
    }
    pegs.Show(rail);
    AddWaves(stage, {0, high, 0.05f - away}, row);
    AddPosts(frame, high + 0.3f, away);
  }
  frame.Show(stage);
}

// ---- Pendulums

void BuildPendulums(const Ref<SceneObject>& stage, int series, float pace) {
  const int count = series == 1 ? 5 : 6;
  constexpr float High = 2.72f, Reach = 24, Wide = 4.1f, Aside = 0.14f, Apart = 0.62f;
  Machinery frame;
  AddPosts(frame, High + 0.1f, -0.1f);
  frame.Board(Machinery::Red, Box(-250, -9, 250, 9, 1), {0, High, 0}, 8);
  for (const float y : {-0.1f, 0.1f}) {
    frame.Board(Machinery::Gold, Box(-250, -1.5f, 250, 1.5f), {0, High + y, 0}, 10);
  }
  for (int i = 0; i < count; ++i) {
    const float x = FromMiddle(i, count) * Wide / static_cast<float>(count), z = i % 2 ? Aside : -Aside;
    const float length = i % 2 ? 1.45f : 1.95f, from = 0.3f * FromMiddle(i, count);
    frame.Turned(Machinery::Gold, {{0, 3}, {2 * Aside * 100, 3}}, {x, High, -Aside}, Forward);
    const auto arm = AddPart(stage, {x, High, z}, Swinging(Reach, 34 * pace, from));
    Machinery wood;
    const float end = -length * 100;
    wood.Board(i % 2 ? Machinery::Cream : Machinery::Blue, {{-2, end}, {2, end}, {3.5f, 0}, {-3.5f, 0}},
               {0, 0, -0.03f}, 2);
    wood.Board(Machinery::Gold, Circle(0, 0, 7), {0, 0, -0.02f}, 4);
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

// ---- A carousel

void AddCanopy(Machinery& carousel, float radius, float high) {
  constexpr int Flaps = 20;
  const float half = radius * 100 * std::tan(glm::pi<float>() / Flaps), wide = radius * 100;
  const Outline flap{{-half, 8, 0.2f}, {half, 8, 0.2f}, {half, -14, half * 0.8f}, {-half, -14, half * 0.8f}};
  const Quaternion facesDown = AroundAxis(Right, 90);
  for (int i = 0; i < Flaps; ++i) {
    const Quaternion turn = AroundAxis(Up, 360.0f / Flaps * static_cast<float>(i));
    const Colour paint = i % 2 ? Machinery::Cream : Machinery::Red;
    carousel.Board(paint, flap, turn * Forward * radius + Up * high, 1.5f, turn);
    carousel.Board(paint, {{-half, wide}, {half, wide}, {1, 3}, {-1, 3}}, Up * (high + 0.09f), 2,
                   turn * facesDown);
  }
  carousel.Turned(Machinery::Gold, {{0, wide}, {0, wide + 3, 1}, {4, wide + 3, 1}, {4, wide}, {0, wide}},
                  Up * (high + 0.06f));
}

void AddColumn(Machinery& carousel, float from, float to) {
  constexpr int Barrels = 7;
  const float each = (to - from) / Barrels * 100;
  for (int i = 0; i < Barrels; ++i) {
    const Vector3 foot = Up * (from + each / 100 * static_cast<float>(i));
    carousel.Turned(i % 2 ? Machinery::Cream : Machinery::Red, {{0, 21}, {each / 2, 23, 20}, {each, 21}},
                    foot);
    carousel.Turned(Machinery::Gold, {{-1.5f, 20}, {-1.5f, 23.5f, 1}, {1.5f, 23.5f, 1}, {1.5f, 20}}, foot);
  }
}

void BuildCarousel(const Ref<SceneObject>& stage, int series, float pace) {
  const int count = series == 1 ? 10 : 12;
  const float speed = 24 * pace;
  constexpr float Radius = 1.2f, High = 2.62f, Deck = 0.45f, Wide = Radius * 100 + 15;
  const auto carousel = AddPart(stage, Zero, Turning(speed, Up));
  Machinery wood;
  wood.Turned(Machinery::Red, {{0, Wide - 4}, {13, Wide - 4}}, Up * (Deck - 0.16f));
  wood.Turned(Machinery::Gold, {{0, Wide - 5}, {0, Wide - 2, 0.5f}, {3, Wide - 2, 0.5f}, {3, Wide - 5}},
              Up * (Deck - 0.15f));
  wood.Turned(Machinery::Oak, {{0, Wide, 1}, {4, Wide, 1}}, Up * (Deck - 0.04f));
  AddColumn(wood, Deck, High + 0.08f);
  for (int i = 0; i < count; ++i) {
    const Vector3 foot =
        AroundAxis(Up, 360 / static_cast<float>(count) * static_cast<float>(i)) * Forward * Radius;
    wood.Turned(Machinery::Gold, {{0, 4, 0.5f}, {4, 1.4f, 2}, {(High - Deck) * 100, 1.4f}}, foot + Up * Deck);
    // They look at the player all the way round, and rise and fall.
    const auto seat = AddPart(carousel, foot, Turning(-speed, Up));
    const float middle = series == 1 || i % 2 ? 1.45f : 1.05f, from = i % 2 ? 0.7f : -0.7f;
    AddMark(AddPart(seat, {0, middle, 0.03f}, Gliding(Up, 0.2f, 0.25f * pace, from)), Zero);
  }
  AddCanopy(wood, Radius + 0.15f, High);
  wood.Show(carousel);
  const auto drum = NewObject("Drum", stage);
  drum->Retag("Impact_Wood");
  drum->SetLocalPosition({0, 1.5f, 0});
  drum->Add<BoxCollider>()->SetSize({0.36f, 2.4f, 0.36f});
}

// ---- Seesaws

void BuildSeesaws(const Ref<SceneObject>& stage, int, float pace) {
  constexpr int Seesaws = 3, Seats = 4;
  constexpr float Half = 205;  // centimetres
  Machinery stand;
  for (int i = 0; i < Seesaws; ++i) {
    const float high = 0.75f + 0.78f * static_cast<float>(i), away = 0.2f * static_cast<float>(i);
    stand.Post({0, Booth::Floor, -0.12f - away}, high - Booth::Floor);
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

// ---- Hedges that hide them

void BuildHedges(const Ref<SceneObject>& stage, int, float pace) {
  constexpr int Rows = 2, Each = 5;
  constexpr float Side = 245, High = 52, Bush = 49;  // centimetres
  static const Outline outline = [] {
    Outline bushes{{Side, 0, 0.5f}, {-Side, 0, 0.5f}};
    constexpr int Steps = 6;
    for (int i = 0; i <= 10 * Steps; ++i) {
      const float part = glm::pi<float>() * static_cast<float>(i % Steps) / Steps;
      bushes.push_back({static_cast<float>(i) * Bush / Steps - Side, High - 15 * (1 - std::sin(part)), 2});
    }
    return bushes;
  }();
  static const Cutout paint = [] {
    Cutout board({-Side, 0}, {Side, High});
    board.paint.Fill(Canvas::Box({0, 0}, {2 * Side, 200}), {0.55f, 0.82f, 0.36f});
    board.paint.Fill(Cutout::Within(outline), {0.13f, 0.47f, 0.2f}, 2);
    constexpr Colour Petals[] = {Red, Yellow, White};
    for (int i = 0; i < 40; ++i) {
      const float x = static_cast<float>(i) * 12.3f - Side + 6,
                  y = 9 + std::fmod(static_cast<float>(i) * 17, 30.0f);
      board.paint.Fill(Canvas::Disc({x, y}, 3), Petals[i % 3]);
      board.paint.Fill(Canvas::Disc({x, y}, 1.2f), i % 3 == 1 ? Red : Yellow);
    }
    board.Dry();
    return board;
  }();
  Machinery frame;
  for (int row = 0; row < Rows; ++row) {
    const float high = 0.45f + 1.12f * static_cast<float>(row), away = 0.3f * static_cast<float>(row);
    AddBoard(stage, paint, outline, {0, high, 0.06f - away}, {2 * Side / 100, (High - 15) / 100, 0.02f});
    AddPosts(frame, high + 0.6f, away, 2.4f);
    for (int i = 0; i < Each; ++i) {
      const int turn = (i * 3 + row * 2) % Each;  // they don't come in a row
      const auto lift = AddPart(stage, {FromMiddle(i, Each) * 0.95f, high + 0.14f, -away},
                                {.translateInsteadOfRotate = true,
                                 .startOnSpawn = true,
                                 .motionAxis = Up,
                                 .speed = 1.3f * pace,
                                 .motionLimit_positive = 0.52f,
                                 .motionLimit_negative = 0,
                                 .delayAtPositiveLimit = 1.9f,
                                 .delayAtNegativeLimit = 0.9f,
                                 .startingDelay = 0.2f + 0.55f * static_cast<float>(turn)});
      AddMark(lift, Zero);
    }
  }
  frame.Show(stage);
}

// ---- Levers that pop up when it is their turn

void AddLever(const Ref<SceneObject>& stage, Vector3 foot) {
  const auto lever = AddPart(stage, foot,
                             {.endless = false,
                              .pingPong = false,
                              .motionAxis = Right,
                              .speed = 320,
                              .motionLimit_positive = 90,
                              .motionLimit_negative = 0});
  lever->SetLocalAngles({270, 0, 0});  // it lies on its back
  Marks::AddPlain(NewObject("Stick", lever), {0, 0.1f, -0.02f}, {0.03f, 0.2f, 0.015f}, {0.45f, 0.3f, 0.2f});
  AddMark(lever, {0, 0.26f, 0});
}

void AddShelf(const Ref<SceneObject>& stage, Machinery& frame, float high, float away, int count,
              float apart) {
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

void BuildShelves(const Ref<SceneObject>& stage, int, float) {
  constexpr int Each[] = {7, 8, 7};
  Machinery frame;
  for (int row = 0; row < 3; ++row) {
    AddShelf(stage, frame, 0.6f + 0.8f * static_cast<float>(row), 0.25f * static_cast<float>(row), Each[row],
             0.6f);
  }
  frame.Show(stage);
}

void BuildNine(const Ref<SceneObject>& stage, int, float) {
  Machinery frame;
  for (int row = 0; row < 3; ++row) {
    AddShelf(stage, frame, 2.2f - 0.8f * static_cast<float>(row), 0.5f - 0.25f * static_cast<float>(row), 3,
             1.1f);
  }
  frame.Show(stage);
}

// ---- Plates that turn by a quarter when it is their turn

void BuildTurners(const Ref<SceneObject>& stage, int, float) {
  for (int i = 0; i < 9; ++i) {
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

// ---- A box for decoys

Ref<SceneObject> BuildPopUpBox() {
  const auto box = NewObject();
  Machinery wood;
  wood.Board(Machinery::Red, Box(-25, 0, 25, 22), {0, 0, 0.16f}, 2);
  for (const float side : {-0.24f, 0.24f})
    wood.Board(Machinery::Gold, Box(-1, 0, 1, 22), {side, 0, -0.1f}, 50);
  wood.Show(box);
  const auto lever = NewObject("PopUpLever", box);
  lever->SetLocalPosition({0, 0.05f, 0.1f});
  NewObject("TargetSpawn", lever)->SetLocalPosition({0, 0.36f, 0});
  box->Add<Sideshow_PopUpBoxHandler>();
  return box;
}

// ---- By name

struct Mechanism {
  std::string_view names;
  void (*build)(const Ref<SceneObject>& stage, int series, float pace);
  int series = 1;
};
constexpr Mechanism All[] = {{"A1_*", BuildWheels, 1},
                             {"A2_*", BuildWheels, 2},
                             {"A3_*", BuildWheels, 3},
                             {"B1_*", BuildRails, 1},
                             {"B2_*", BuildRails, 2},
                             {"B3_*", BuildRails, 3},
                             {"B4_*", BuildRails, 4},
                             {"C1_*", BuildPendulums, 1},
                             {"C2_*", BuildPendulums, 2},
                             {"D1_*", BuildCarousel, 1},
                             {"D3_*", BuildCarousel, 2},
                             {"E1_*", BuildSeesaws},
                             {"F2_*", BuildHedges},
                             {"G1_*", BuildShelves},
                             {"SpinnerConcentric", BuildWheels, 3},
                             {"SpinnerMulti", BuildWheels, 2},
                             {"Spinner*", BuildWheels, 1},
                             {"Mixer*", BuildCarousel, 1},
                             {"Drifter*", BuildRails, 1},
                             {"TwirlerRubiks", BuildTurners},
                             {"TwirlerSlider", BuildPendulums, 1},
                             {"Twirler*", BuildWheels, 2},
                             {"GridLarge*", BuildShelves},
                             {"GridSmall", BuildNine},
                             {"GridSpinner*", BuildWheels, 2},
                             {"Teeter*", BuildSeesaws},
                             {"Swirler*", BuildPendulums, 2},
                             {"Rubiks", BuildTurners},
                             {"Cylinder*", BuildCarousel, 2},
                             {"Concentric", BuildWheels, 3}};

Ref<SceneObject> Build(const Mechanism& mechanism, const std::string& path) {
  const auto root = NewObject(), stage = NewObject("Stage", root);
  stage->SetLocalPosition({0, 0, Booth::StageAt});
  stage->SetLocalRotation(AroundAxis(Up, 180));
  const int number = path.back() >= '1' && path.back() <= '9' ? path.back() - '0' : 1;
  mechanism.build(stage, mechanism.series, 1 + 0.1f * static_cast<float>(number - 1));  // ever faster
  // What always moves would have all shadows drawn anew in every frame.
  for (const auto& piece : root->GetAllBelow<MeshRenderer>()) piece->castsShadow = false;
  return root;
}

}  // namespace

void Mechanisms::Register() {
  for (const Mechanism& mechanism : All) {
    Resources::RegisterTemplate(fmt::format("RangePrefabs/Daily/Prefab_SideshowRange_{}", mechanism.names),
                                [&mechanism](const std::string& path) { return Build(mechanism, path); });
  }
  Resources::RegisterTemplate("RangePrefabs/Daily/Prefab_SideshowPopUpBox",
                              [](const std::string&) { return BuildPopUpBox(); });
}
