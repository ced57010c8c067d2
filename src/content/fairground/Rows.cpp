/*
 * Builds two mechanisms of rows: rails that slide targets on pegs to and fro behind painted waves,
 * and hedges behind which lifts raise and lower them. In both, the moving parts hang on the stage
 * and carry the marks where targets come, while fixed posts are gathered in one frame that is
 * shown on the stage after the last row. Outlines and paints are in centimetres, places in metres.
 * Each outline and paint is made on the first call and shared by the rows from then on.
 */
#include "content/fairground/Rides.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/fairground/Machinery.h"
#include "content/fairground/MovingParts.h"
#include "content/targets/Cutout.h"

using MovingParts::AddBoard, MovingParts::AddMark, MovingParts::AddPart, MovingParts::AddPosts,
    MovingParts::FromMiddle, MovingParts::Gliding, MovingParts::Red, MovingParts::White, MovingParts::Yellow;

namespace {

// The waves hang on the stage and not on the rail, so they drift by themselves while the pegs
// slide behind them.
void AddWaves(const Ref<SceneObject>& carrier, Vector3 place, int row) {
  constexpr float Side = 260, High = 24, Wave = 40;  // centimetres
  static const Outline outline = [] {
    constexpr int Steps = 6;  // of each wave
    Outline waves{{Side, 0, 0.5f}, {-Side, 0, 0.5f}};
    // 520 cm hold 13 waves of 40 cm, so i runs from 0 to 78 and the last point ends a whole wave.
    // Another Side or Wave should still give a whole number here.
    for (int i = 0; i <= 2 * Side / Wave * Steps; ++i) {
      const float part = glm::two_pi<float>() * static_cast<float>(i) / Steps;
      // Steeper on one side, as if they rolled on.
      waves.push_back({static_cast<float>(i) * Wave / Steps - Side + 3 * std::cos(part),
                       High - 6 - 6 * std::sin(part), 0.1f});
    }
    return waves;
  }();
  // The outline is read without a capture because it is static too, and it has to be made before
  // this paint.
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
  // What stops shots is 5.2 m wide and 0.18 m high, which is the middle line of the crests and not
  // their top.
  AddBoard(sea, paint, outline, Zero, {2 * Side / 100, (High - 6) / 100, 0.02f});
}

}  // namespace

void Rides::Rails(const Ref<SceneObject>& stage, int series, float pace) {
  // Series 1 has 3 rows of 8, series 2 has 4 of 8, series 3 has 3 of 9. Four rows lie closer
  // together, which puts the top one at 2.44 m, against 2.19 m with three.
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
    // In front of its own pegs but behind those of the row below: the second row's waves are at
    // -0.11, the first row's pegs at -0.02.
    AddWaves(stage, {0, high, 0.05f - away}, row);
    AddPosts(frame, high + 0.3f, away);
  }
  frame.Show(stage);
}

void Rides::Hedges(const Ref<SceneObject>& stage, int, float pace) {
  constexpr int Rows = 2, Each = 5;
  constexpr float Side = 245, High = 52, Bush = 49;  // centimetres
  static const Outline outline = [] {
    Outline bushes{{Side, 0, 0.5f}, {-Side, 0, 0.5f}};
    constexpr int Steps = 6;
    for (int i = 0; i <= 10 * Steps; ++i) {
      // The remainder starts a new arch at each bush, from 37 cm up to 52 and down again. Without
      // it the sine would turn negative and every second bush would sink to 22 cm.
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
      // 3 and 5 share no divisor, so each lift of a row gets its own turn: 0, 3, 1, 4, 2 in the
      // first row and 2, 0, 3, 1, 4 in the second. The first starts after 0.2, the last after 2.4.
      const int turn = (i * 3 + row * 2) % Each;  // they don't come in a row
      // From 0.14 above the foot of the hedge the lift rises to 0.66, past its top at 0.52. The
      // pace changes only the speed of the way; the waits at both ends stay the same.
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
