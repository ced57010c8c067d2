#include "content/fairground/Mechanisms.h"

#include <fmt/format.h>

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/fairground/Booth.h"
#include "content/places/Setting.h"
#include "content/targets/Cutout.h"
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

// Posts that carry what goes from side to side.
void AddPosts(const Ref<SceneObject>& stage, float high, float away, float side = 2.5f) {
  Setting wood;
  for (const float x : {-side, side}) {
    wood.Box(Finish::Timber, {x, (Booth::Floor + high) / 2, -0.05f - away},
             {0.09f, high - Booth::Floor, 0.07f});
  }
  wood.Show(stage);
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

void AddWheel(const Ref<SceneObject>& stage, Vector3 middle, float radius, int count, float speed) {
  const auto wheel = AddPart(stage, middle, Turning(speed));
  const float apart = 360 / static_cast<float>(count);
  const float chord = 2 * radius * std::tan(glm::pi<float>() / static_cast<float>(count));
  Setting wood;
  for (int i = 0; i < count; ++i) {
    const float turn = apart * static_cast<float>(i);
    const Vector3 way = AroundAxis(Forward, turn) * Up * radius;
    const Finish paint = i % 2 ? Finish::Board : Finish::YellowPaint;
    wood.Box(paint, way / 2.0f, {0.05f, radius, 0.025f}, turn);
    wood.Box(i % 2 ? Finish::RedBoard : Finish::Board,
             AroundAxis(Forward, turn + apart / 2) * Up * (radius * std::cos(glm::radians(apart / 2))),
             {chord * std::cos(glm::radians(apart / 2)), 0.06f, 0.03f}, turn + apart / 2);
    AddMark(AddPart(wheel, way, Turning(-speed)), {0, 0, 0.06f});
  }
  wood.Show(wheel);
  AddSun(wheel, radius * 0.42f);
}

void BuildWheels(const Ref<SceneObject>& stage, int series, float pace) {
  constexpr float High = 1.68f;
  const float speed = 22 * pace;
  if (series == 1) {
    AddWheel(stage, {0, High, 0}, 1.05f, 10, speed);
  } else if (series == 2) {
    for (const float side : {-1.0f, 1.0f}) AddWheel(stage, {side * 1.3f, High, 0}, 0.85f, 6, side * speed);
  } else {
    AddWheel(stage, {0, High, 0}, 1.12f, 9, speed);
    AddWheel(stage, {0, High, 0.12f}, 0.55f, 4, -speed);
  }
}

// ---- Rows that swim on waves

void AddWaves(const Ref<SceneObject>& carrier, Vector3 place, int row) {
  constexpr float Side = 260, High = 24, Wave = 40;  // centimetres
  static const Outline outline = [] {
    Outline waves{{Side, 0, 0.5f}, {-Side, 0, 0.5f}, {-Side, High - 12, 1}};
    for (float x = -Side + Wave / 2; x < Side; x += Wave) {
      waves.push_back({x, High, 3});
      waves.push_back({x + Wave / 2, High - 12, 8});
    }
    waves.back().round = 1;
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
  for (int row = 0; row < rows; ++row) {
    const float away = Deep * static_cast<float>(row), high = Lowest + apart * static_cast<float>(row);
    const float side = row % 2 ? -1.0f : 1.0f;
    const auto rail = AddPart(stage, {0, high, -away}, Gliding(Right, 0.36f, 0.32f * pace, 0.5f * side));
    Setting poles;
    for (int i = 0; i < each; ++i) {
      const float x = FromMiddle(i, each) * Between;
      AddMark(rail, {x, 0.3f, 0});
      poles.Box(Finish::Timber, {x, 0.12f, -0.02f}, {0.025f, 0.24f, 0.015f}, 0, 0);
    }
    poles.Show(rail);
    AddWaves(stage, {0, high, 0.05f - away}, row);
    AddPosts(stage, high + 0.1f, away);
  }
}

// ---- Pendulums

void BuildPendulums(const Ref<SceneObject>& stage, int series, float pace) {
  const int count = series == 1 ? 5 : 6;
  constexpr float High = 2.82f, Reach = 24, Wide = 4.1f;
  Setting beam;
  beam.Box(Finish::RedBoard, {0, High + 0.06f, 0}, {Wide + 0.4f, 0.14f, 0.5f});
  beam.Show(stage);
  for (int i = 0; i < count; ++i) {
    const float x = FromMiddle(i, count) * Wide / static_cast<float>(count);
    const float length = i % 2 ? 1.45f : 1.95f, from = 0.3f * FromMiddle(i, count);
    const auto arm = AddPart(stage, {x, High, i % 2 ? 0.14f : -0.14f}, Swinging(Reach, 34 * pace, from));
    Setting wood;
    wood.Box(i % 2 ? Finish::YellowPaint : Finish::Board, {0, -length / 2, -0.03f}, {0.06f, length, 0.025f});
    wood.Show(arm);
    AddMark(arm, {0, -length, 0});
    AddMark(arm, {0, 0.62f - length, 0});
  }
}

// ---- A carousel

void AddCanopy(const Ref<SceneObject>& carousel, float radius, float high) {
  constexpr int Flaps = 20;
  const float wide = 2 * radius * std::tan(glm::pi<float>() / Flaps);
  for (int i = 0; i < Flaps; ++i) {
    const auto flap = NewObject("Flap", carousel);
    const Quaternion turn = AroundAxis(Up, 360.0f / Flaps * static_cast<float>(i));
    flap->SetLocalRotation(turn);
    flap->SetLocalPosition(turn * Forward * radius + Up * high);
    Setting cloth;
    const Finish paint = i % 2 ? Finish::Board : Finish::RedBoard;
    cloth.Box(paint, Zero, {wide, 0.2f, 0.012f}, 0, 0);
    cloth.Box(Finish::YellowPaint, {0, 0.11f, 0}, {wide, 0.03f, 0.03f}, 0, 0);
    cloth.Show(flap);
  }
}

void BuildCarousel(const Ref<SceneObject>& stage, int series, float pace) {
  const int count = series == 1 ? 10 : 12;
  const float speed = 24 * pace;
  constexpr float Radius = 1.2f, High = 2.62f;
  const auto carousel = AddPart(stage, Zero, Turning(speed, Up));
  Setting wood;
  wood.Drum(Finish::Timber, {0, 0.42f, 0}, {2 * Radius + 0.3f, 0.06f, 2 * Radius + 0.3f});
  wood.Drum(Finish::RedBoard, {0, 0.33f, 0}, {2 * Radius + 0.2f, 0.12f, 2 * Radius + 0.2f});
  for (int i = 0; i < 9; ++i) {
    const float y = 0.45f + 0.25f * static_cast<float>(i);
    wood.Drum(i % 2 ? Finish::Board : Finish::RedBoard, {0, y, 0}, {0.5f, 0.25f, 0.5f});
  }
  wood.Drum(Finish::Board, {0, High + 0.1f, 0}, {2 * Radius + 0.3f, 0.03f, 2 * Radius + 0.3f});
  for (int i = 0; i < count; ++i) {
    const Vector3 foot =
        AroundAxis(Up, 360 / static_cast<float>(count) * static_cast<float>(i)) * Forward * Radius;
    wood.Drum(Finish::YellowPaint, foot + Up * ((0.42f + High) / 2), {0.025f, High - 0.42f, 0.025f});
    // They look at the player all the way round, and rise and fall.
    const auto seat = AddPart(carousel, foot, Turning(-speed, Up));
    const float middle = series == 1 || i % 2 ? 1.45f : 1.05f, from = i % 2 ? 0.7f : -0.7f;
    AddMark(AddPart(seat, {0, middle, 0.03f}, Gliding(Up, 0.2f, 0.25f * pace, from)), Zero);
  }
  wood.Show(carousel);
  AddCanopy(carousel, Radius + 0.15f, High);
  const auto drum = NewObject("Drum", stage);
  drum->Retag("Impact_Wood");
  drum->SetLocalPosition({0, 1.5f, 0});
  drum->Add<BoxCollider>()->SetSize({0.36f, 2.4f, 0.36f});
}

// ---- Seesaws

void BuildSeesaws(const Ref<SceneObject>& stage, int, float pace) {
  constexpr int Seesaws = 3, Seats = 4;
  for (int i = 0; i < Seesaws; ++i) {
    const float high = 0.75f + 0.78f * static_cast<float>(i), away = 0.2f * static_cast<float>(i);
    Setting stand;
    const float tall = high - Booth::Floor;
    stand.Box(Finish::Timber, {0, Booth::Floor + tall / 2, -0.12f - away}, {0.14f, tall, 0.08f});
    stand.Show(stage);
    const auto plank =
        AddPart(stage, {0, high, -away}, Swinging(9, 11 * pace, 0.6f * FromMiddle(i, Seesaws)));
    Setting wood;
    wood.Box(i % 2 ? Finish::YellowPaint : Finish::RedBoard, Zero, {4.1f, 0.07f, 0.1f});
    wood.Show(plank);
    AddSun(plank, 0.17f);
    for (int seat = 0; seat < Seats; ++seat) AddMark(plank, {FromMiddle(seat, Seats) * 1.15f, 0.17f, 0});
  }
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
  for (int row = 0; row < Rows; ++row) {
    const float high = 0.45f + 1.12f * static_cast<float>(row), away = 0.3f * static_cast<float>(row);
    AddBoard(stage, paint, outline, {0, high, 0.06f - away}, {2 * Side / 100, (High - 15) / 100, 0.02f});
    AddPosts(stage, high + 0.1f, away, 2.3f);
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
  Setting wood;
  wood.Box(Finish::Timber, {0, 0.1f, -0.02f}, {0.03f, 0.2f, 0.015f}, 0, 0);
  wood.Show(lever);
  AddMark(lever, {0, 0.26f, 0});
}

void AddShelf(const Ref<SceneObject>& stage, float high, float away, int count, float apart) {
  Setting wood;
  const float wide = apart * static_cast<float>(count) + 0.1f;
  wood.Box(Finish::Timber, {0, high - 0.04f, -0.25f - away}, {wide, 0.03f, 0.6f}, 0, 0);
  for (int i = 0; i < count; ++i) {
    const float x = FromMiddle(i, count) * apart;
    wood.Box(i % 2 ? Finish::Board : Finish::RedBoard, {x, high + 0.02f, 0.05f - away},
             {apart, 0.16f, 0.02f});
    AddLever(stage, {x, high, -away});
  }
  wood.Show(stage);
  AddPosts(stage, high, away + 0.2f, wide / 2 - 0.1f);
}

void BuildShelves(const Ref<SceneObject>& stage, int, float) {
  constexpr int Each[] = {7, 8, 7};
  for (int row = 0; row < 3; ++row) {
    AddShelf(stage, 0.6f + 0.8f * static_cast<float>(row), 0.25f * static_cast<float>(row), Each[row], 0.6f);
  }
}

void BuildNine(const Ref<SceneObject>& stage, int, float) {
  for (int row = 0; row < 3; ++row) {
    AddShelf(stage, 2.2f - 0.8f * static_cast<float>(row), 0.5f - 0.25f * static_cast<float>(row), 3, 1.1f);
  }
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
  Setting wood;
  wood.Box(Finish::RedBoard, {0, 0.11f, 0.16f}, {0.5f, 0.22f, 0.02f});
  for (const float side : {-0.24f, 0.24f})
    wood.Box(Finish::YellowPaint, {side, 0.11f, -0.1f}, {0.02f, 0.22f, 0.5f});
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
