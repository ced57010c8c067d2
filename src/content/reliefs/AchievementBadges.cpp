/*
 * Turns the short name of an achievement into the relief struck on its badge. Small builders
 * describe pictures as lists of marks around the middle of the badge, with y upwards, and join
 * them with pictures from Emblems. Order matters in these lists, since a later mark lies over an
 * earlier one. One table gives each name two colours and a picture; the first lookup copies it
 * into a map, and later lookups only search that map. A relief that was found therefore stays in
 * place while the program runs.
 */
#include "content/reliefs/AchievementBadges.h"

#include "content/reliefs/Emblems.h"
#include "content/reliefs/ShapeWords.h"

using namespace ShapeWords;
using namespace Enamels;
using namespace Metals;
using namespace Emblems;

namespace {

// One row of the table below. The name is only a view, which Of takes over as the key of its map,
// so the text behind it must outlive that map. The string literals in the table do.
struct Badge {
  std::string_view achievement;
  Vector3 ground, metal;
  Marks marks;
};

// ---- Things that a single badge shows

// clang-format off
Marks BrokenBulb() {
  // The crack is listed last so that it lies over the glass. It starts at y 0.54, just above the
  // top of the bulb at 0.16 + 0.37 = 0.53, and so seems to run in from the edge.
  return {{Any({Disc({0, 0.16f}, 0.37f), Polygon({{-0.23f, -0.08f}, {0.23f, -0.08f}, {0.15f, -0.28f}, {-0.15f, -0.28f}})}),
           Yellow},
          {Box({0, -0.34f}, {0.32f, 0.09f}, 0, 0.03f)},
          {Box({0, -0.45f}, {0.28f, 0.09f}, 0, 0.03f)},
          {Disc({0, -0.53f}, 0.07f)},
          {Line({{-0.14f, 0.54f}, {0.08f, 0.27f}, {-0.09f, 0.15f}, {0.12f, -0.14f}}, 0.08f), Black, -1}};
}

// Only the right half is drawn, and Mirrored adds the left one. The half begins at x -0.1 instead
// of 0, so that it overlaps its mirror image and leaves no seam. Arcs count their degrees
// clockwise from the top, so 55 to 100 lies on the right.
Marks Bell() {
  return {{Mirrored(Polygon({{-0.1f, 0.46f}, {0.14f, 0.42f}, {0.24f, 0.24f}, {0.28f, -0.08f}, {0.42f, -0.27f},
                             {-0.1f, -0.27f}})), Red},
          {Box({0, -0.29f}, {0.92f, 0.10f}, 0, 0.04f)},
          {Disc({0, -0.40f}, 0.11f)},
          {Ring({0, 0.50f}, 0.07f, 0.05f)},
          {Mirrored(Any({Arc({0, 0.05f}, 0.56f, 0.06f, 55, 100), Arc({0, 0.05f}, 0.70f, 0.06f, 60, 95)}))}};
}

// Thigh and shin meet near (0.17, 0.14), 0.31 and 0.30 wide, so that the knee has no step.
// ArrowToKnee lays its arrow across this spot; if the knee moves, the arrow has to follow.
Marks Leg() {
  return {{Taper({-0.30f, 0.56f}, {0.17f, 0.16f}, 0.38f, 0.31f), Blue},
          {Taper({0.17f, 0.12f}, {-0.02f, -0.40f}, 0.30f, 0.20f), Blue},
          {Polygon({{-0.16f, -0.38f}, {0.10f, -0.38f}, {0.13f, -0.47f}, {0.38f, -0.53f}, {0.38f, -0.66f}, {-0.16f, -0.66f}}),
           Brown, 1.2f}};
}

// The shaft lies on the x axis with its middle at the origin, so that placing the arrow turns it
// about its middle. The feathers keep 0.02 away from the axis on either side, which lets the shaft
// show between them.
Marks Arrow() {  // flies to the left
  return {{Box({0, 0}, {1.16f, 0.07f}), None, 1.7f},
          {Polygon({{-0.74f, 0}, {-0.50f, 0.14f}, {-0.50f, -0.14f}}), None, 1.8f},
          {Any({Polygon({{0.36f, 0.02f}, {0.46f, 0.16f}, {0.68f, 0.16f}, {0.58f, 0.02f}}),
                Polygon({{0.36f, -0.02f}, {0.46f, -0.16f}, {0.68f, -0.16f}, {0.58f, -0.02f}})}), White, 1.7f}};
}

// Palm, thumb and three fingers overlap and form one mark. Both arcs on a side are centred on 45
// degrees, 25 to 65 and 32 to 58, so that they fan out from the hand.
Marks RaisedHand() {
  return {{Any({Box({0, -0.18f}, {0.46f, 0.44f}, 0, 0.12f), Line({{0.16f, -0.28f}, {0.42f, 0.02f}}, 0.16f),
                Line({{-0.17f, -0.05f}, {-0.23f, 0.28f}}, 0.14f), Line({{-0.03f, 0}, {-0.05f, 0.40f}}, 0.14f),
                Line({{0.12f, -0.02f}, {0.14f, 0.34f}}, 0.14f)}), Rose},
          {Box({0, -0.46f}, {0.40f, 0.14f}), None, 1.2f},
          {Mirrored(Any({Arc({0, 0}, 0.60f, 0.06f, 25, 65), Arc({0, 0}, 0.73f, 0.06f, 32, 58)}))}};
}

// The oval of the shoulders would reach down to y -1.08; a circle of radius 0.78 around the origin
// cuts it off. BoomHeadshot puts its reticle on the middle of the face, (0, 0.14), so the two have
// to move together.
Marks Head() {
  return {{Any({Oval({0, 0.14f}, {0.25f, 0.30f}), Box({0, -0.2f}, {0.2f, 0.3f}),
                Within(Oval({0, -0.66f}, {0.56f, 0.42f}), Disc({0, 0}, 0.78f))}), White}};
}

// The outer ribs reach just past the middle line, and the middle rib comes after them to cover the
// place where they meet.
Marks Pumpkin() {
  return {{Mirrored(Oval({0.24f, -0.08f}, {0.25f, 0.34f})), Orange, 1.1f},
          {Oval({0, -0.08f}, {0.21f, 0.38f}), Orange, 1.2f},
          {Line({{0, 0.26f}, {0.07f, 0.44f}}, 0.12f), Green, 1.3f}};
}

// The band comes after handle and bristles because it hides their joint, which lies at about y
// 0.05.
Marks Broom() {
  return {{Line({{0, 0.05f}, {0, 0.72f}}, 0.09f), Brown, 1.3f},
          {Polygon({{-0.11f, 0.06f}, {0.11f, 0.06f}, {0.27f, -0.44f}, {-0.27f, -0.44f}}), Yellow, 1.3f},
          {Box({0, 0.03f}, {0.30f, 0.10f}), None, 1.6f},
          {Any({Line({{-0.07f, -0.14f}, {-0.11f, -0.38f}}, 0.035f), Line({{0.07f, -0.14f}, {0.11f, -0.38f}}, 0.035f)}), None,
           -0.7f}};
}

Marks Clock() {
  constexpr float Radius = 0.34f;
  Marks marks = {{Box({0, Radius + 0.08f}, {0.14f, 0.14f})}, {Disc({0, 0}, Radius), White}};
  for (int i = 0; i < 12; i += 3) {
    // Sine for x and cosine for y put twelve o'clock at the top and go clockwise. Three o'clock is
    // 90 degrees, so its dot lies at (0.25, 0), from 0.34 * 0.74.
    const float angle = glm::radians(30.0f * static_cast<float>(i));
    marks.push_back({Disc(Vector2(std::sin(angle), std::cos(angle)) * Radius * 0.74f, 0.035f), Black, 1.05f});
  }
  // Both hands are a single stroke with its bend at the centre, added after the dots so that it
  // lies over the face.
  return marks + Marks{{Line({{0, Radius * 0.62f}, {0, 0}, {Radius * 0.45f, -Radius * 0.2f}}, 0.07f), None, 1.3f}};
}

// Keeps to the sides, the fork left of x -0.44 and the knife right of 0.52, because Hunger puts it
// beside the clock, whose face has a radius of 0.34.
Marks Cutlery() {
  return {{Any({Line({{-0.58f, -0.42f}, {-0.58f, 0.40f}}, 0.07f),
                Line({{-0.69f, 0.40f}, {-0.69f, 0.19f}, {-0.58f, 0.10f}, {-0.47f, 0.19f}, {-0.47f, 0.40f}}, 0.055f)})},
          {Any({Line({{0.56f, -0.42f}, {0.56f, 0}}, 0.08f),
                Polygon({{0.52f, -0.02f}, {0.66f, 0.02f}, {0.68f, 0.26f}, {0.54f, 0.44f}})})}};
}

// The ears come first, since two corners of each lie within the head and have to be covered by it.
// Snout and nostrils follow in the order in which they lie on each other.
Marks Pig() {
  return {{Mirrored(Polygon({{0.18f, 0.42f}, {0.54f, 0.58f}, {0.52f, 0.14f}})), Rose},
          {Oval({0, 0}, {0.56f, 0.52f}), Rose},
          {Oval({0, -0.14f}, {0.27f, 0.19f}), Rose, 1.5f},
          {Mirrored(Oval({0.10f, -0.14f}, {0.05f, 0.09f})), Black, -1},
          {Mirrored(Disc({0.24f, 0.15f}, 0.07f)), Black, 1.1f},
          {Line({{-0.18f, -0.40f}, {0, -0.44f}, {0.18f, -0.40f}}, 0.04f), Black, -0.7f}};
}

// Points upwards, with the origin within the blade. Two swords turned by 38 and -38 degrees
// therefore cross on their blades, and a turn of 215, which is 180 + 35, sends the point down to
// the left into the target of SwornEnemy.
Marks Sword() {
  return {{Polygon({{-0.065f, -0.25f}, {0.065f, -0.25f}, {0.065f, 0.54f}, {0, 0.68f}, {-0.065f, 0.54f}})},
          {Line({{0, -0.2f}, {0, 0.5f}}, 0.03f), None, -0.5f},
          {Box({0, -0.28f}, {0.38f, 0.09f}, 0, 0.03f), None, 1.2f},
          {Box({0, -0.43f}, {0.10f, 0.22f}), Brown},
          {Disc({0, -0.58f}, 0.08f)}};
}

// The level bands follow the curve of the body and end about 0.05 before its edge: at y -0.14 they
// reach 0.35 of 0.40, at y -0.38 only 0.28 of 0.33. A change to the oval needs new ends for them.
Marks HandGrenade() {
  return {{Oval({0, -0.12f}, {0.40f, 0.46f}), Olive},
          {Any({Line({{-0.35f, -0.14f}, {0.35f, -0.14f}}, 0.05f), Line({{-0.30f, 0.10f}, {0.30f, 0.10f}}, 0.05f),
                Line({{-0.28f, -0.38f}, {0.28f, -0.38f}}, 0.05f), Line({{-0.13f, 0.28f}, {-0.13f, -0.52f}}, 0.05f),
                Line({{0.13f, 0.28f}, {0.13f, -0.52f}}, 0.05f)}), None, 1.2f},
          {Box({0, 0.40f}, {0.26f, 0.18f}), None, 1.2f},
          {Line({{0.08f, 0.52f}, {0.38f, 0.44f}, {0.50f, 0.06f}}, 0.09f), None, 1.3f},
          {Ring({-0.28f, 0.48f}, 0.13f, 0.06f)}};
}

// The spark sits on the end of the fuse, at (0.56, 0.40). The white shine shares its centre with
// the ball, so it runs along the edge, and -80 to -30 degrees puts it at the upper left.
Marks Bomb() {
  return {{Disc({-0.06f, -0.12f}, 0.46f), Black},
          {Box({0.23f, 0.25f}, {0.26f, 0.16f}, 42)},
          {Line({{0.28f, 0.30f}, {0.40f, 0.46f}, {0.56f, 0.40f}}, 0.06f)},
          {Star({0.58f, 0.38f}, 0.20f, 7, 0.45f), Red, 1.4f},
          {Arc({-0.06f, -0.12f}, 0.30f, 0.08f, -80, -30), White, 1.1f}};
}

// The second arrow is the first turned by half a circle: 25 to 155 degrees becomes 205 to 335, and
// the corners of the head change their signs. The 50 degrees between the arcs leave room for the
// heads.
Marks TurningArrows() {
  return {{Any({Arc({0, 0}, 0.62f, 0.09f, 25, 155), Polygon({{0.12f, -0.62f}, {0.34f, -0.38f}, {0.42f, -0.70f}})})},
          {Any({Arc({0, 0}, 0.62f, 0.09f, 205, 335), Polygon({{-0.12f, 0.62f}, {-0.34f, 0.38f}, {-0.42f, 0.70f}})})}};
}

Marks Palette() {
  // The hole is cut out of the board, not painted on it, so paints must keep clear of it. The
  // nearest is 0.37 away from middle to middle, more than the two radii, 0.14 + 0.12.
  return {{Without(Oval({0, 0}, {0.64f, 0.50f}), Disc({0.30f, -0.27f}, 0.14f)), Brown},
          {Disc({-0.37f, 0.02f}, 0.12f), Red, 1.2f},
          {Disc({-0.15f, 0.27f}, 0.12f), Yellow, 1.2f},
          {Disc({0.16f, 0.29f}, 0.12f), Green, 1.2f},
          {Disc({0.43f, 0.08f}, 0.12f), Sky, 1.2f},
          {Disc({-0.20f, -0.26f}, 0.12f), White, 1.2f}};
}

Marks Doughnut() {
  const Vector2 middle{0.16f, 0};
  Marks marks = {{Ring(middle, 0.34f, 0.38f), Rose}};
  constexpr Vector3 Sprinkles[] = {Yellow, Blue, White, Red, Yellow, White, Blue};
  for (size_t i = 0; i < std::size(Sprinkles); ++i) {
    // Seven steps of 0.9 radians make 6.3, nearly a full turn of 6.28, so the sprinkles are spread
    // evenly. Another number of sprinkles needs another step.
    const float angle = 0.9f * static_cast<float>(i);
    // The sprinkles lie on the middle line of the ring, and their direction turns three times as
    // fast as their place, which makes them look strewn. The first one runs from (0.11, 0.34) to
    // (0.21, 0.34).
    const Vector2 at = middle + 0.34f * Vector2(std::sin(angle), std::cos(angle)),
        way = 0.05f * Vector2(std::cos(3 * angle), std::sin(3 * angle));
    marks.push_back({Line({at - way, at + way}, 0.09f), Sprinkles[i], 1.3f});
  }
  // The strokes of speed end at x -0.42 or further left, clear of the ring, whose outer edge is at
  // 0.16 - 0.34 - 0.19 = -0.37.
  return marks + Marks{{Any({Line({{-0.70f, 0.18f}, {-0.42f, 0.18f}}, 0.07f), Line({{-0.76f, 0}, {-0.46f, 0}}, 0.07f),
                             Line({{-0.70f, -0.18f}, {-0.42f, -0.18f}}, 0.07f)})}};
}

// The needle points to (0.36, 0.10), about 74 degrees from the top, and so into the red arc from
// 50 to 115. Needle and hub come after the arcs to lie over them.
Marks PressureGauge() {
  return {{Disc({0, 0}, 0.60f), White},
          {Arc({0, 0}, 0.42f, 0.13f, -115, 25), Green, 1.05f},
          {Arc({0, 0}, 0.42f, 0.13f, 50, 115), Red, 1.05f},
          {Taper({0, 0}, {0.36f, 0.10f}, 0.13f, 0.05f), None, 1.6f},
          {Disc({0, 0}, 0.11f), None, 1.7f}};
}

// The tip has burst into petals around its hollow.
Marks OpenedBullet() {
  // The hollow has to stay last, as it lies over the inner ends of the petals.
  return {{Polygon({{-0.22f, -0.62f}, {0.22f, -0.62f}, {0.22f, -0.16f}, {0.17f, -0.06f}, {-0.17f, -0.06f}, {-0.22f, -0.16f}})},
          {Box({0, -0.56f}, {0.48f, 0.05f}), None, -0.8f},
          {Box({0, -0.66f}, {0.48f, 0.08f})},
          {Mirrored(Polygon({{0.02f, 0.16f}, {0.20f, 0.22f}, {0.40f, 0.56f}, {0.10f, 0.42f}})), None, 1.1f},
          {Mirrored(Polygon({{0.0f, -0.06f}, {0.15f, -0.06f}, {0.34f, 0.10f}, {0.66f, 0.10f}, {0.42f, 0.30f}, {0.0f, 0.30f}})), None, 1.4f},
          {Oval({0, 0.20f}, {0.24f, 0.11f}), Black, -1.6f}};
}

Marks BoxingGlove() {
  return {{Any({Oval({0.04f, 0.14f}, {0.44f, 0.37f}), Box({0.06f, -0.16f}, {0.52f, 0.38f}, 0, 0.1f)}), Red},
          {Oval({-0.30f, 0}, {0.17f, 0.25f}), Red, 1.4f},
          {Box({0.06f, -0.44f}, {0.56f, 0.20f}, 0, 0.03f), White, 1.2f},
          {Line({{0.06f, -0.38f}, {0.06f, -0.50f}}, 0.05f), None, 1.4f}};
}

// Both arcs of sound are centred on 90 degrees, 62 to 118 and 64 to 116, and so leave the mouth of
// the horn straight to the right.
Marks Megaphone() {
  return {{Polygon({{-0.34f, 0.16f}, {0.20f, 0.44f}, {0.20f, -0.40f}, {-0.34f, -0.12f}}), Red},
          {Box({-0.42f, 0.02f}, {0.20f, 0.32f}, 0, 0.04f)},
          {Box({-0.25f, -0.28f}, {0.14f, 0.30f}, -12, 0.03f)},
          {Box({0.22f, 0.02f}, {0.10f, 0.94f}, 0, 0.04f)},
          {Any({Arc({0.14f, 0.02f}, 0.36f, 0.07f, 62, 118), Arc({0.14f, 0.02f}, 0.54f, 0.07f, 64, 116)})}};
}

// The rim has the same radius as the sea, 0.62, and comes last, so that it covers the edge where
// land comes close to it.
Marks Globe() {
  return {{Disc({0, 0}, 0.62f), Sky},
          {Polygon({{-0.50f, 0.26f}, {-0.32f, 0.50f}, {0, 0.52f}, {0.08f, 0.36f}, {-0.08f, 0.26f}, {-0.12f, 0.12f},
                    {-0.22f, 0.02f}, {-0.34f, 0.14f}}), Green, 1.1f},
          {Polygon({{-0.18f, -0.04f}, {0.04f, -0.06f}, {0.16f, -0.18f}, {0.06f, -0.36f}, {-0.06f, -0.58f}, {-0.14f, -0.40f},
                    {-0.24f, -0.18f}}), Green, 1.1f},
          {Polygon({{0.34f, 0.36f}, {0.50f, 0.34f}, {0.60f, 0.10f}, {0.58f, -0.14f}, {0.46f, -0.34f}, {0.38f, -0.08f},
                    {0.24f, 0.02f}, {0.26f, 0.22f}}), Green, 1.1f},
          {Ring({0, 0}, 0.62f, 0.07f), None, 1.3f}};
}

// A second disc, moved to the upper right, is cut out of the first and leaves the crescent. The
// middles of the three stars lie in the part that was cut away.
Marks Night() {
  return {{Without(Disc({-0.08f, 0}, 0.56f), Disc({0.20f, 0.12f}, 0.45f)), Yellow},
          {Star({0.26f, 0.24f}, 0.24f), None, 1.3f},
          {Star({0.48f, -0.16f}, 0.16f), None, 1.3f},
          {Star({0.14f, -0.16f}, 0.13f), None, 1.3f}};
}

// The discs of the lens share one centre and go from the largest to the smallest; the other way
// round, the large one would hide the rest.
Marks Camera() {
  return {{Polygon({{-0.58f, -0.38f}, {0.58f, -0.38f}, {0.58f, 0.24f}, {0.27f, 0.24f}, {0.18f, 0.40f}, {-0.18f, 0.40f},
                    {-0.27f, 0.24f}, {-0.58f, 0.24f}}), Black},
          {Disc({0, -0.06f}, 0.30f), None, 1.1f},
          {Disc({0, -0.06f}, 0.23f), Sky, 1.3f},
          {Disc({0, -0.06f}, 0.09f), Black, 1.3f},
          {Box({0.42f, 0.12f}, {0.15f, 0.10f}), Yellow, 1.1f}};
}

// An eye as a film shows it: between rows of holes.
Marks Film() {
  Marks marks = {{Any({Box({0, 0.56f}, {1.06f, 0.17f}), Box({0, -0.56f}, {1.06f, 0.17f})})}};
  // Five holes in each strip, at x -0.4, -0.2, 0, 0.2 and 0.4. The upper and the lower hole of a
  // column share one mark.
  for (int i = -2; i <= 2; ++i) marks.push_back({Any({Box({0.2f * static_cast<float>(i), 0.56f}, {0.10f, 0.08f}),
                                                      Box({0.2f * static_cast<float>(i), -0.56f}, {0.10f, 0.08f})}), Black,
                                                      -1});
  // At 0.92 of its size the eye reaches to y 0.37, and the strips begin at 0.475, so the two do
  // not touch.
  return marks + Placed(Eye(Red), {0, 0}, 0,
                        0.92f) + Marks{{Polygon({{-0.08f, 0.14f}, {0.15f, 0}, {-0.08f, -0.14f}}), White, 1.5f}};
}

// The three steps share their foot at y -0.54, as -0.34 - 0.40 / 2, -0.39 - 0.30 / 2 and -0.22 -
// 0.64 / 2 show. Whoever changes a height must move the centre by half as much.
Marks Podium() {
  return {{Box({-0.38f, -0.34f}, {0.38f, 0.40f}), Blue},
          {Box({0.38f, -0.39f}, {0.38f, 0.30f}), Blue},
          {Box({0, -0.22f}, {0.40f, 0.64f}), Red, 1.2f},
          {Star({0, 0.38f}, 0.30f), None, 1.3f},
          {Line({{-0.06f, -0.08f}, {0.02f, 0}, {0.02f, -0.34f}}, 0.07f), None, 1.5f}};
}

Marks Scope() {
  return {{Box({0, 0}, {0.72f, 0.18f}, 0, 0.04f), Black, 1.2f},
          {Box({0.36f, 0}, {0.14f, 0.28f}), None, 1.3f},
          {Box({-0.34f, 0}, {0.11f, 0.25f}), None, 1.3f},
          {Box({0, 0.16f}, {0.14f, 0.18f})}};
}

// The bowl and its hollow get the same centre and turn, so that the hollow stays in the middle of
// the bowl. Canvas::Placed moves a single shape here, while the other Placed moves whole lists of
// marks.
Marks BentSpoon() {
  return {{Line({{0.16f, -0.64f}, {0.18f, -0.24f}, {0.08f, -0.02f}, {-0.12f, 0.08f}, {-0.24f, 0.18f}}, 0.12f)},
          {Canvas::Placed(Oval({0, 0}, {0.22f, 0.33f}), {-0.32f, 0.34f}, -42, 1), None, 1.2f},
          {Canvas::Placed(Oval({0, 0}, {0.14f, 0.24f}), {-0.32f, 0.34f}, -42, 1), None, -1.2f}};
}

Marks Knob() {
  std::vector<Shape> ticks;
  // Six ticks, from -135 to 25 degrees in steps of 32. The next one would be at 57, but the number
  // 11 takes up that corner.
  for (int degrees = -135; degrees <= 25; degrees += 32) {
    const float angle = glm::radians(static_cast<float>(degrees));
    const Vector2 out(std::sin(angle), std::cos(angle));
    ticks.push_back(Line({Vector2(-0.08f, -0.14f) + 0.50f * out, Vector2(-0.08f, -0.14f) + 0.60f * out}, 0.06f));
  }
  // The white pointer is aimed about 42 degrees from the top, past the last tick and at the
  // number. Knob, ticks and pointer share the centre (-0.08, -0.14), which is written out in each
  // of them.
  return Marks{{Any(std::move(ticks))},
               {Disc({-0.08f, -0.14f}, 0.40f), Black},
               {Disc({-0.08f, -0.14f}, 0.25f), None, 1.3f},
               {Line({{0.01f, -0.04f}, {0.17f, 0.14f}}, 0.09f), White, 1.8f}} + Number("11", {0.37f, 0.42f}, 0.36f);
}

Marks SprayCan() {
  return {{Box({-0.10f, -0.20f}, {0.46f, 0.72f}, 0, 0.05f), Green},
          {Polygon({{-0.33f, 0.16f}, {0.13f, 0.16f}, {0.02f, 0.31f}, {-0.22f, 0.31f}})},
          {Box({-0.10f, 0.38f}, {0.17f, 0.13f}), White, 1.2f},
          {Oval({-0.17f, -0.06f}, {0.14f, 0.09f}), Brown, 1.1f},
          {Oval({0, -0.25f}, {0.12f, 0.10f}), Yellow, 1.1f},
          {Oval({-0.19f, -0.42f}, {0.11f, 0.08f}), Black, 1.1f},
          {Any({Disc({0.18f, 0.40f}, 0.07f), Disc({0.36f, 0.52f}, 0.10f), Disc({0.38f, 0.28f}, 0.10f),
                Disc({0.58f, 0.40f}, 0.11f)}), Yellow}};
}

// Each blade starts on one side of the middle and ends on the other, so they cross near (0, 0.01),
// under the screw that is drawn last.
Marks Scissors() {
  return {{Taper({-0.04f, -0.08f}, {0.27f, 0.62f}, 0.16f, 0.05f)},
          {Taper({0.04f, -0.08f}, {-0.27f, 0.62f}, 0.16f, 0.05f)},
          {Mirrored(Line({{0.03f, -0.08f}, {0.13f, -0.25f}}, 0.10f))},
          {Mirrored(Ring({0.23f, -0.38f}, 0.17f, 0.12f)), Red},
          {Disc({0, -0.02f}, 0.06f), None, 1.8f}};
}

Marks Cogwheel() {
  std::vector<Shape> parts = {Disc({0, 0}, 0.50f)};
  // Each bar runs through the centre and makes two teeth, so half a turn is enough: 0, 45, 90 and
  // 135 degrees give eight teeth. They stand out by 0.67 - 0.50 = 0.17.
  for (int degrees = 0; degrees < 180; degrees += 45) parts.push_back(Box({0, 0}, {0.20f, 1.34f}, static_cast<float>(degrees)));
  return {{Any(std::move(parts))}, {Disc({0, 0}, 0.32f), Blue}};
}

// The shaft ends at y 0.40 and the gap in the jaw begins at 0.58 - 0.17 = 0.41, so the shaft does
// not fill it. The gap goes on beyond the disc, which leaves the jaw open.
Marks Spanner() {
  return {{Box({0, 0}, {0.14f, 0.80f}), None, 1.6f},
          {Without(Disc({0, 0.44f}, 0.21f), Box({0, 0.58f}, {0.16f, 0.34f})), None, 1.7f},
          {Without(Disc({0, -0.44f}, 0.21f), Box({0, -0.58f}, {0.16f, 0.34f})), None, 1.7f}};
}

// Two drums of rounds that lie as the sign of infinity.
Marks Drums() {
  std::vector<Shape> rounds;
  // Eight rounds, on the same radius as the ring that carries them.
  for (int degrees = 0; degrees < 360; degrees += 45) {
    const float angle = glm::radians(static_cast<float>(degrees));
    rounds.push_back(Disc(Vector2(0.35f, 0) + 0.27f * Vector2(std::sin(angle), std::cos(angle)), 0.065f));
  }
  // The ring reaches out to 0.27 + 0.10 = 0.37 from a centre at x 0.35, so it overlaps its mirror
  // image by a little and the two drums hang together.
  return {{Mirrored(Ring({0.35f, 0}, 0.27f, 0.20f))}, {Mirrored(Any(std::move(rounds))), Red, 1.5f}};
}

// The lying coins go from the lowest to the highest, so that each covers part of the one below;
// the upright coin comes after them and hides the back of the pile.
Marks Coins() {
  return {{Oval({0, -0.44f}, {0.48f, 0.17f})},
          {Oval({0, -0.33f}, {0.48f, 0.17f}), None, 1.3f},
          {Oval({0, -0.22f}, {0.48f, 0.17f}), None, 1.6f},
          {Disc({0, 0.20f}, 0.44f), None, 1.5f},
          {Ring({0, 0.20f}, 0.36f, 0.04f), None, -0.7f},
          {Any({Line({{0.13f, 0.34f}, {0, 0.39f}, {-0.13f, 0.32f}, {-0.11f, 0.23f}, {0.11f, 0.16f}, {0.13f, 0.07f}, {0, 0.01f},
                      {-0.14f, 0.06f}}, 0.07f), Line({{0, 0.46f}, {0, -0.06f}}, 0.05f)}), Black, -1}};
}

// The eyepieces, barrels and lenses are drawn for one side and mirrored; the bridge crosses the
// middle and is drawn whole.
Marks Binoculars() {
  return {{Mirrored(Polygon({{0.07f, 0.34f}, {0.30f, 0.38f}, {0.52f, -0.30f}, {0.09f, -0.30f}})), Black},
          {Mirrored(Oval({0.30f, -0.32f}, {0.24f, 0.16f})), None, 1.2f},
          {Mirrored(Oval({0.30f, -0.32f}, {0.17f, 0.10f})), Sky, 1.4f},
          {Mirrored(Box({0.19f, 0.41f}, {0.28f, 0.13f}, 0, 0.04f))},
          {Box({0, 0.06f}, {0.18f, 0.24f})}};
}

Marks Mirror() {
  return {{Line({{0, -0.24f}, {0, -0.62f}}, 0.16f)},
          {Oval({0, 0.20f}, {0.40f, 0.46f}), Sky},
          {Any({Line({{-0.18f, 0.10f}, {0.08f, 0.44f}}, 0.07f), Line({{-0.06f, 0.02f}, {0.17f, 0.32f}}, 0.05f)}), White, 1},
          {Star({0.38f, 0.46f}, 0.28f, 4, 0.22f), None, 1.8f}};
}

Marks Sunrise() {
  // The box begins at y -0.15 and keeps only what is above it, so half a sun stands over the first
  // line of water at -0.20.
  return {{Within(Disc({0, -0.16f}, 0.38f), Box({0, 0.25f}, {2, 0.8f})), Yellow},
          {Line({{-0.64f, -0.20f}, {0.64f, -0.20f}}, 0.08f)},
          {Line({{-0.46f, -0.36f}, {0.46f, -0.36f}}, 0.07f)},
          {Line({{-0.27f, -0.51f}, {0.27f, -0.51f}}, 0.06f)},
          {Any({Taper({0, 0.32f}, {0, 0.64f}, 0.10f, 0.04f), Mirrored(Taper({0.25f, 0.25f}, {0.42f, 0.54f}, 0.10f, 0.04f)),
                Mirrored(Taper({0.43f, 0.06f}, {0.69f, 0.22f}, 0.10f, 0.04f))})}};
}

// The dome is cut off at y -0.10. The brim spans -0.18 to -0.06 and comes after it to cover the
// cut.
Marks Helmet() {
  return {{Mirrored(Line({{0.42f, -0.14f}, {0.24f, -0.48f}, {0, -0.55f}}, 0.06f))},
          {Within(Oval({0, -0.12f}, {0.55f, 0.60f}), Box({0, 0.3f}, {1.4f, 0.8f})), Olive},
          {Box({0, -0.12f}, {1.22f, 0.12f}, 0, 0.05f)},
          {Star({0, 0.18f}, 0.19f), White, 1.3f},
          {Star({0.40f, 0.42f}, 0.28f, 4, 0.22f), None, 1.8f}};
}

Marks GoldBars() {
  const Marks bar = {{Polygon({{-0.30f, -0.12f}, {0.30f, -0.12f}, {0.22f, 0.13f}, {-0.22f, 0.13f}}), None, 1.2f},
                     {Box({0, 0}, {0.26f, 0.07f}), None, -0.8f}};
  const Shape shine = Any({Taper({0, 0.32f}, {0, 0.60f}, 0.08f, 0.03f),
                           Mirrored(Taper({0.28f, 0.26f}, {0.42f, 0.48f}, 0.08f, 0.03f))});
  // The lower bars end at y -0.17 and the upper one begins at -0.14, so a narrow gap keeps them
  // apart. The bar is described around its own middle, which allows the three copies.
  return Placed(bar, {-0.33f, -0.30f}) + Placed(bar, {0.33f, -0.30f}) + Placed(bar, {0, -0.02f}) + Marks{{shine}};
}

Marks Tick() { return {{Line({{-0.26f, 0}, {-0.07f, -0.22f}, {0.30f, 0.26f}}, 0.16f), None, 1.3f}}; }

Marks Shield() {
  return {{Polygon({{-0.50f, 0.54f}, {0.50f, 0.54f}, {0.48f, -0.06f}, {0.28f, -0.42f}, {0, -0.66f}, {-0.28f, -0.42f},
                    {-0.48f, -0.06f}}), White},
          {Star({0, 0.02f}, 0.40f, 9, 0.5f), Black, 1}};
}

Marks Smoke() { return {{Disc({0, 0}, 0.20f), White}, {Disc({-0.19f, -0.17f}, 0.16f), White, 1.1f},
                        {Disc({-0.05f, -0.32f}, 0.13f), White, 1.2f}, {Disc({-0.32f, 0.02f}, 0.11f), White, 1.1f}}; }

// Cartridge, sign and target share the width without touching: the cartridge ends near x -0.30,
// the sign lies between -0.22 and 0.04, and the target begins at 0.41 - 0.32 = 0.09.
Marks OneRoundForOneTarget() {
  const Shape equals = Any({Line({{-0.18f, 0.08f}, {0, 0.08f}}, 0.07f), Line({{-0.18f, -0.08f}, {0, -0.08f}}, 0.07f)});
  return Placed(Cartridge(), {-0.46f, 0}, 0, 0.95f) + Marks{{equals}} + Placed(Target(0.32f), {0.41f, 0});
}

// The shaft comes after both targets and runs across them, with its head beyond the second.
Marks PiercedTargets() {
  return {{Any({Oval({-0.20f, 0}, {0.18f, 0.52f}), Oval({0.26f, 0}, {0.18f, 0.52f})}), White},
          {Any({Oval({-0.20f, 0}, {0.09f, 0.27f}), Oval({0.26f, 0}, {0.09f, 0.27f})}), Red},
          {Box({-0.06f, 0}, {1.2f, 0.08f}), None, 1.6f},
          {Polygon({{0.48f, 0.14f}, {0.78f, 0}, {0.48f, -0.14f}}), None, 1.7f}};
}

// The crown comes second because its foot, at about y 0.20, is lower than the top of the skull at
// 0.34 and has to cover it.
Marks CrownedSkull() { return Placed(Skull(Black), {0, -0.18f}, 0, 0.92f) + Placed(Crown(), {0, 0.42f}, 0, 0.74f); }

Marks BurningRound() { return Placed(Flame(), {0, 0.05f}, 0, 1.4f) + Placed(Cartridge(Red), {0, -0.12f}, 0, 0.9f); }

Marks SightBelowPistol() { return Placed(Pistol(), {-0.02f, 0.16f}, 0, 1.05f) + Placed(Scope(), {0.28f, -0.26f}, 0, 0.9f); }

// At 0.6 of its size a grenade is 0.30 wide at the foot. The inner two stand at 0.165 on either
// side of the middle, which leaves 0.03 between them.
Marks CrownedGrenades() {
  return Placed(Grenade(), {-0.48f, -0.22f}, -14, 0.6f) + Placed(Grenade(), {0.48f, -0.22f}, 14, 0.6f) +
         Placed(Grenade(), {-0.165f, -0.30f}, -4, 0.6f) + Placed(Grenade(), {0.165f, -0.30f}, 4, 0.6f) +
         Placed(Crown(), {0, 0.38f}, 0, 0.78f);
}

Marks Weapons() {
  return Placed(Rifle(), {0, 0.32f}, 0, 0.92f) + Placed(Shell(), {-0.46f, -0.26f}, -14, 0.58f) +
         Placed(Pistol(), {0.13f, -0.32f}, 0, 0.72f);
}

Marks BigStar() { return {{Star({0, 0.03f}, 0.40f), None, 1.3f}, {Star({0, 0.03f}, 0.21f), Sky, 1.5f}}; }

Marks NineThousand() {
  // With a step of 0.76 * 0.46 = 0.35 the digits stand at x -0.52, -0.17, 0.17 and 0.52. The bar
  // below is 0.9 wide and stays within them.
  return Number("9000", {0, 0}, 0.46f) +
         Marks{{Polygon({{-0.17f, 0.36f}, {0.17f, 0.36f}, {0, 0.62f}}), Red}, {Box({0, -0.40f}, {0.9f, 0.07f})}};
}

// ---- The badges

const std::vector<Badge>& All() {
  // Built on the first call. A name must be written just as callers of Of pass it, case included;
  // a misspelt one is simply not found. If a name stood here twice, the later row would win, since
  // Of assigns the rows in order.
  static const std::vector<Badge> badges = {
      // On the range.
      {"FightInShade",    Blue,   Brass,    BrokenBulb()},
      {"ItSmellsLike",    Orange, Brass,    Placed(Smoke(), {-0.24f, -0.26f}) + Placed(Grenade(), {0.18f, 0.16f}, 45, 1.05f)},
      {"ArrowToKnee",     Sky,    Brass,    Leg() + Placed(Arrow(), {0.02f, 0.12f}, -18)},
      {"Alarming",        Black,  Brass,    Bell()},
      {"ForceIsStrong",   Purple, Brass,    RaisedHand()},
      {"BoomHeadshot",    Black,  Brass,    Head() + Placed(Reticle(0.33f), {0, 0.14f})},
      {"RationRationale", Green,  Brass,    OneRoundForOneTarget()},
      {"Nutter",          Olive,  Brass,    Reticle(0.60f) + Placed(Shell(), {0, 0}, 30, 1.12f)},
      {"DeadEye",         Blue,   Brass,    Eye(Sky) + Reticle(0.36f)},
      {"HarvestBoom",     Black,  Brass,    Burst(Yellow) + Pumpkin()},
      {"AmmoCon",         Blue,   Brass,    PiercedTargets()},
      {"CleanSweep",      Green,  Brass,    Placed(Target(0.38f), {-0.24f, -0.24f}) + Placed(Broom(), {0.14f, 0.06f}, 32)},
      {"Hunger",          Red,    Brass,    Clock() + Cutlery()},
      {"ResourceHog",     Olive,  Brass,    Pig()},
      {"MrClutch",        Blue,   Brass,    Magazine()},
      {"SwornEnemy",      Black,  Brass,    Target(0.66f) + Placed(Sword(), {0.14f, 0.12f}, 215)},
      {"Overkill",        Red,    Brass,    HandGrenade()},
      {"TheBomb",         Orange, Brass,    Bomb()},
      {"HeadshotKing",    Purple, Gold,     CrownedSkull()},
      {"FumbleCheck",     Green,  Brass,    TurningArrows() + Placed(Magazine(), {-0.04f, 0.04f}, 0, 0.72f)},
      {"ArtMotion",       Purple, Brass,    Palette()},

      // Rounds.
      {"HotProblems",     Black,  Brass,    BurningRound()},
      {"Boomstick",       Black,  Brass,    Burst(Orange) + Placed(Cartridge(Yellow, Yellow), {0, 0}, 24, 1.1f)},
      {"ISee",            Green,  Brass,    Placed(Skull(Yellow), {0, 0.02f}, 0, 1.1f)},
      {"SpeedingDonut",   Sky,    Brass,    Doughnut()},
      {"StrongerThan",    Blue,   Brass,    Shield() + Placed(Cartridge(), {0, 0.03f}, 60, 0.95f)},
      {"HigherStandards", Olive,  Brass,    PressureGauge()},
      {"Expandable",      Olive,  Copper,   OpenedBullet()},

      // Company.
      {"Challenge",       Red,    Brass,    Placed(Sword(), {0, 0}, 38) + Placed(Sword(), {0, 0}, -38)},
      {"Beatdown",        Blue,   Brass,    BoxingGlove()},
      {"WorldShallKnow",  Sky,    Brass,    Megaphone()},
      {"WorldWide",       Blue,   Brass,    Globe()},
      {"RaidNight",       Blue,   Brass,    Night()},
      {"Sleeping",        Purple, Brass,    Camera()},
      {"Watched",         Black,  Brass,    Film()},
      {"Paving",          Green,  Brass,    Podium()},

      // Things for weapons.
      {"HowWork",         Blue,   Brass,    SightBelowPistol()},
      {"NoSpoon",         Black,  Silver,   BentSpoon()},
      {"GoesToEleven",    Red,    Brass,    Knob()},
      {"Decorator",       Olive,  Brass,    SprayCan()},
      {"ShaveAndCut",     Sky,    Silver,   Scissors()},
      {"NeverAsked",      Black,  Brass,    Cogwheel() + Placed(Spanner(), {0, 0}, 42)},
      {"Infinite",        Blue,   Brass,    Drums()},
      {"Conqueror",       Red,    Gold,     CrownedGrenades()},

      // What is owned.
      {"Millionaire",     Green,  Gold,     Coins()},
      {"Armory",          Blue,   Gold,     Weapons()},
      {"Firepower",       Black,  Brass,    Placed(Flame(), {0.50f, 0.40f}, 60, 0.6f) + Placed(Rifle(), {-0.08f, -0.04f}, -30)},

      // All ranges of a pack, in the metals of their medals.
      {"SeenAll",         Brown,  Bronze,   Binoculars()},
      {"MirrorShine",     Blue,   Silver,   Mirror()},
      {"DoneHere",        Green,  Gold,     Laurel() + Tick()},
      {"Completionist",   Black,  Platinum, Laurel() + BigStar()},
      {"NewDawn",         Olive,  Bronze,   Sunrise()},
      {"ShinyAllies",     Blue,   Silver,   Helmet()},
      {"StolenGold",      Black,  Gold,     GoldBars()},
      {"NeinThousand",    Purple, Platinum, NineThousand()},
  };
  return badges;
}
// clang-format on

}  // namespace

// The result points into a map that is never changed after it was filled, so callers may keep it
// and must not delete it.
const Relief* AchievementBadges::Of(std::string_view achievement) {
  // Filled once, on the first call, even if several threads come at the same time, as the language
  // promises for local statics.
  static const auto reliefs = [] {
    std::map<std::string_view, Relief> made;
    for (const Badge& badge : All()) made[badge.achievement] = {badge.ground, badge.metal, badge.marks};
    return made;
  }();
  // Searches with find and not with the index operator, which would add an empty relief for an
  // unknown name.
  const auto found = reliefs.find(achievement);
  return found == reliefs.end() ? nullptr : &found->second;
}
