/*
 * Builds the pictures that badges put together, as lists of marks around the origin. Each builder
 * returns a fresh list, so callers may move, shrink or join it without touching another badge.
 * Placed does the moving, and the enamels and sizes given as arguments let one picture serve in
 * several forms.
 */
#include "content/reliefs/Emblems.h"

#include "content/reliefs/ShapeWords.h"

using namespace ShapeWords;
using namespace Enamels;

// Works on its own copy of the list and treats each shape alike, so the marks keep their places
// relative to each other. Their order, enamel and third number stay as they were.
Marks Emblems::Placed(Marks marks, Vector2 centre, float degrees, float scale) {
  for (Mark& mark : marks) mark.shape = Canvas::Placed(std::move(mark.shape), centre, degrees, scale);
  return marks;
}

// clang-format off
Marks Emblems::Cartridge(Vector3 tip, Vector3 ring) {
  Marks marks = {{Polygon({{-0.15f, -0.44f}, {0.15f, -0.44f}, {0.15f, 0.1f}, {0.11f, 0.18f}, {-0.11f, 0.18f}, {-0.15f, 0.1f}})},
                 {Polygon({{-0.11f, 0.18f}, {0.11f, 0.18f}, {0.10f, 0.32f}, {0.06f, 0.45f}, {0, 0.52f}, {-0.06f, 0.45f},
                           {-0.10f, 0.32f}}), tip, 1.15f},
                 {Box({0, -0.40f}, {0.34f, 0.04f}), None, -0.8f},
                 {Box({0, -0.48f}, {0.34f, 0.07f})}};
  // A ring with a negative x stands for no ring, as no colour has a negative part.
  if (ring.x >= 0) marks.push_back({Box({0, -0.02f}, {0.34f, 0.14f}), ring, 1.4f});
  return marks;
}

Marks Emblems::Shell() {
  return {{Box({0, 0.12f}, {0.36f, 0.72f}, 0, 0.05f), Red},
          {Box({0, -0.33f}, {0.38f, 0.24f})},
          {Box({0, -0.46f}, {0.46f, 0.08f})},
          {Any({Line({{-0.07f, -0.1f}, {-0.07f, 0.36f}}, 0.04f), Line({{0.07f, -0.1f}, {0.07f, 0.36f}}, 0.04f)}), None, -0.8f}};
}

Marks Emblems::Grenade() {
  // An oval is given by half its width, a box by its whole width. Here 0.21 and 0.42 match, so the
  // dome goes on from the sides without a step.
  return {{Any({Box({0, 0.10f}, {0.42f, 0.20f}), Oval({0, 0.18f}, {0.21f, 0.34f})}), Olive},
          {Box({0, -0.22f}, {0.42f, 0.42f})},
          {Box({0, 0.01f}, {0.48f, 0.07f}), None, 1.3f},
          {Box({0, -0.30f}, {0.44f, 0.04f}), None, -0.7f},
          {Box({0, -0.44f}, {0.50f, 0.08f})}};
}

Marks Emblems::Magazine() {
  // The top of the magazine ends at x -0.02 + 0.22 = 0.20, where the red tip of the round begins.
  return {{Polygon({{-0.24f, 0.22f}, {0.24f, 0.22f}, {0.27f, -0.10f}, {0.36f, -0.56f}, {-0.10f, -0.64f}, {-0.22f, -0.12f}}),
           Black},
          {Any({Line({{-0.14f, -0.02f}, {0.18f, 0.0f}}, 0.05f), Line({{-0.12f, -0.20f}, {0.20f, -0.17f}}, 0.05f),
                Line({{-0.08f, -0.38f}, {0.24f, -0.33f}}, 0.05f)}), None, 1.2f},
          {Box({-0.02f, 0.42f}, {0.44f, 0.24f}), None, 1.6f},
          {Polygon({{0.20f, 0.52f}, {0.36f, 0.50f}, {0.50f, 0.42f}, {0.36f, 0.34f}, {0.20f, 0.32f}}), Red, 1.6f},
          {Box({-0.27f, 0.42f}, {0.08f, 0.28f}), None, 1.6f},
          {Box({-0.21f, 0.42f}, {0.035f, 0.24f}), None, -0.7f}};
}

Marks Emblems::Pistol() {
  return {{Polygon({{-0.50f, 0.32f}, {0.56f, 0.32f}, {0.56f, 0.08f}, {0.14f, 0.06f}, {-0.50f, 0.08f}})},
          {Ring({0.05f, -0.05f}, 0.13f, 0.055f)},
          {Polygon({{-0.48f, 0.10f}, {-0.10f, 0.10f}, {-0.16f, -0.14f}, {-0.24f, -0.50f}, {-0.56f, -0.46f}, {-0.42f, -0.06f}}),
           Brown},
          {Box({0.50f, 0.35f}, {0.06f, 0.08f})},
          {Box({-0.42f, 0.35f}, {0.10f, 0.08f})},
          {Any({Line({{-0.40f, 0.15f}, {-0.40f, 0.26f}}, 0.03f), Line({{-0.32f, 0.15f}, {-0.32f, 0.26f}}, 0.03f),
                Line({{-0.24f, 0.15f}, {-0.24f, 0.26f}}, 0.03f)}), None, -0.7f}};
}

// Points to the right, with the muzzle at (0.75, 0.04). Firepower sets its flame there, so a
// longer barrel needs another place for the flame.
Marks Emblems::Rifle() {
  return {{Polygon({{-0.74f, -0.18f}, {-0.72f, 0.06f}, {-0.30f, 0.09f}, {-0.26f, -0.05f}, {-0.45f, -0.09f}}), Brown},
          {Polygon({{-0.32f, 0.11f}, {0.12f, 0.11f}, {0.12f, -0.06f}, {-0.32f, -0.06f}})},
          {Box({0.26f, 0.03f}, {0.32f, 0.14f}, 0, 0.03f), Brown},
          {Box({0.57f, 0.04f}, {0.36f, 0.06f})},
          {Box({0.68f, 0.10f}, {0.05f, 0.11f})},
          {Polygon({{-0.03f, -0.05f}, {0.12f, -0.05f}, {0.20f, -0.36f}, {0.05f, -0.40f}})},
          {Polygon({{-0.27f, -0.05f}, {-0.15f, -0.05f}, {-0.22f, -0.28f}, {-0.35f, -0.26f}}), Brown}};
}

Marks Emblems::Reticle(float radius) {
  // The four lines cross the ring, from 0.45 of its radius to 0.11 beyond it, and leave the middle
  // free. For a radius of 0.36 they run from 0.16 to 0.47, outside the pupil of Eye at 0.12.
  const float out = radius + 0.11f, in = radius * 0.45f;
  return {{Any({Ring({0, 0}, radius, 0.07f), Line({{0, in}, {0, out}}, 0.06f), Line({{0, -in}, {0, -out}}, 0.06f),
                Line({{in, 0}, {out, 0}}, 0.06f), Line({{-in, 0}, {-out, 0}}, 0.06f)}), None, 1.5f}};
}

Marks Emblems::Target(float radius) {
  // From the largest disc to the smallest, as each covers the middle of the one before. The rings
  // are shares of the radius, so they keep their proportions at any size.
  return {{Disc({0, 0}, radius), White},
          {Disc({0, 0}, radius * 0.74f), Red},
          {Disc({0, 0}, radius * 0.48f), White},
          {Disc({0, 0}, radius * 0.24f), Red}};
}

Marks Emblems::Burst(Vector3 enamel) { return {{Star({0, 0}, 0.78f, 11, 0.62f), enamel}}; }

Marks Emblems::Flame() {
  return {{Polygon({{0, -0.5f}, {0.22f, -0.42f}, {0.33f, -0.2f}, {0.30f, 0.02f}, {0.18f, 0.2f}, {0.17f, 0.05f}, {0.08f, 0.25f},
                    {0.10f, 0.52f}, {-0.08f, 0.36f}, {-0.15f, 0.14f}, {-0.2f, 0.24f}, {-0.31f, 0.02f}, {-0.33f, -0.2f},
                    {-0.22f, -0.42f}}), Red},
          {Polygon({{0, -0.46f}, {0.15f, -0.38f}, {0.19f, -0.18f}, {0.08f, 0.12f}, {-0.03f, -0.03f}, {-0.10f, 0.08f},
                    {-0.19f, -0.18f}, {-0.15f, -0.38f}}), Yellow}};
}

Marks Emblems::Eye(Vector3 iris) {
  // What two large discs have in common is the almond of the eye: 0.80 - 0.40 = 0.40 high on each
  // side of the middle, and 0.69 wide.
  return {{Within(Disc({0, -0.40f}, 0.80f), Disc({0, 0.40f}, 0.80f)), White},
          {Disc({0, 0}, 0.29f), iris, 1.1f},
          {Disc({0, 0}, 0.12f), Black, 1.1f}};
}

Marks Emblems::Skull(Vector3 eyes) {
  return {{Any({Oval({0, 0.14f}, {0.46f, 0.42f}), Box({0, -0.17f}, {0.46f, 0.60f}, 0, 0.06f)}), White},
          {Mirrored(Oval({0.19f, 0.08f}, {0.135f, 0.15f})), eyes, -1},
          {Polygon({{0, -0.06f}, {0.06f, -0.19f}, {-0.06f, -0.19f}}), Black, -0.8f},
          {Any({Line({{-0.10f, -0.32f}, {-0.10f, -0.47f}}, 0.03f), Line({{0, -0.32f}, {0, -0.47f}}, 0.03f),
                Line({{0.10f, -0.32f}, {0.10f, -0.47f}}, 0.03f)}), Black, -0.6f}};
}

Marks Emblems::Crown() {
  return {{Polygon({{-0.42f, -0.26f}, {0.42f, -0.26f}, {0.52f, 0.20f}, {0.24f, -0.02f}, {0, 0.30f}, {-0.24f, -0.02f},
                    {-0.52f, 0.20f}}), None, 1.2f},
          {Box({0, -0.24f}, {0.88f, 0.12f}), None, 1.5f},
          {Any({Disc({0, 0.34f}, 0.075f), Disc({0.52f, 0.26f}, 0.065f), Disc({-0.52f, 0.26f}, 0.065f)}), None, 1.4f},
          {Disc({0, -0.04f}, 0.09f), Red, 1.6f}};
}

Marks Emblems::Laurel() {
  std::vector<Shape> leaves = {Arc({0, 0}, 0.58f, 0.05f, 40, 172)};
  for (int i = 0; i < 6; ++i) {
    // From 165 degrees, near the foot, up to 45 in steps of 24, which keeps the leaves on the arc
    // between 40 and 172.
    const float angle = glm::radians(165.0f - 24.0f * static_cast<float>(i));
    // The second vector is the first turned by a quarter, so it follows the stem towards its upper
    // end.
    const Vector2 out(std::sin(angle), std::cos(angle)), along(-out.y, out.x), stem = 0.58f * out;
    for (const float side : {-1.0f, 1.0f}) {
      // A leaf is 0.24 long and leans out to one side of the stem: 1 along and 0.75 aside have a
      // length of 1.25, so it goes 0.19 along and 0.14 aside.
      const Vector2 tip = stem + 0.24f * glm::normalize(along + 0.75f * side * out), middle = glm::mix(stem, tip, 0.5f);
      // Two tapers that are both 0.13 wide where they meet make a leaf with its belly in the
      // middle.
      leaves.push_back(Taper(stem, middle, 0.05f, 0.13f));
      leaves.push_back(Taper(middle, tip, 0.13f, 0.03f));
    }
  }
  return {{Mirrored(Any(std::move(leaves)))}};
}
// clang-format on

Marks Emblems::Number(std::string_view digits, Vector2 centre, float height) {
  // As strokes of a pen, 1 high.
  static const std::map<char, std::vector<Vector2>> Strokes = {
      {'0',
       {{0, 0.5f},
        {0.2f, 0.42f},
        {0.28f, 0.15f},
        {0.28f, -0.15f},
        {0.2f, -0.42f},
        {0, -0.5f},
        {-0.2f, -0.42f},
        {-0.28f, -0.15f},
        {-0.28f, 0.15f},
        {-0.2f, 0.42f},
        {0, 0.5f}}},
      {'1', {{-0.18f, 0.28f}, {0.04f, 0.5f}, {0.04f, -0.5f}}},
      {'9',
       {{-0.26f, -0.4f},
        {0, -0.5f},
        {0.2f, -0.36f},
        {0.27f, 0},
        {0.27f, 0.28f},
        {0.12f, 0.48f},
        {-0.12f, 0.48f},
        {-0.27f, 0.3f},
        {-0.27f, 0.14f},
        {-0.12f, -0.02f},
        {0.12f, -0.02f},
        {0.27f, 0.14f}}}};
  const float step = 0.76f * height;
  // Half of all steps to the left, so that the row is centred: two digits begin half a step left
  // of the centre, four begin one and a half.
  float x = centre.x - step * static_cast<float>(digits.size() - 1) / 2;
  std::vector<Shape> strokes;
  for (const char digit : digits) {
    // Only 0, 1 and 9 have strokes; for another character at throws std::out_of_range. The pen is
    // scaled together with the digit, so 0.2 becomes 0.092 at a height of 0.46.
    strokes.push_back(Canvas::Placed(Line(Strokes.at(digit), 0.2f), {x, centre.y}, 0, height));
    x += step;
  }
  return {{Any(std::move(strokes)), None, 1.3f}};
}
