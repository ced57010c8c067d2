/*
 * Builds a carousel from one painted mesh and a nest of moving parts. Canopy, column, deck and
 * poles gather in one Machinery, which is shown on the turning part and so goes round as a whole.
 * Each seat hangs on that part too and carries a gliding mark. The collider for the middle column
 * hangs on the stage instead and stands still.
 */
#include "content/fairground/Rides.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/fairground/Machinery.h"
#include "content/fairground/MovingParts.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"

using MovingParts::AddMark, MovingParts::AddPart, MovingParts::Gliding, MovingParts::Turning;

namespace {

void AddCanopy(Machinery& carousel, float radius, float high) {
  constexpr int Flaps = 20;
  // Half a side of the twenty-sided ring around the radius, so that neighbouring flaps meet edge
  // to edge: at 1.35 m it is 135 * tan(9°) = 21.4 cm.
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
    // Back to metres, as each is in centimetres: 2.25 m in seven barrels makes 32.1 cm apiece.
    const Vector3 foot = Up * (from + each / 100 * static_cast<float>(i));
    carousel.Turned(i % 2 ? Machinery::Cream : Machinery::Red, {{0, 21}, {each / 2, 23, 20}, {each, 21}},
                    foot);
    carousel.Turned(Machinery::Gold, {{-1.5f, 20}, {-1.5f, 23.5f, 1}, {1.5f, 23.5f, 1}, {1.5f, 20}}, foot);
  }
}

}  // namespace

void Rides::Carousel(const Ref<SceneObject>& stage, int series, float pace) {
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
    // Both counts are even, so neighbours differ all the way round. They start 14 cm above or
    // below their middle (0.7 of the 0.2 m reach), and in the larger series the middles alternate
    // as well.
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
