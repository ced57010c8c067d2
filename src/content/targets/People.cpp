/*
 * Paints the flat figures of a range and lists where each can be hit. A builder first fills a
 * Person with its outlines and hit boxes, then Prime lays the edge colour and one base colour over
 * the picture. Clothes, limbs and face follow from back to front, each covering what came before.
 * Finish comes last: it needs the shape that Prime returned, and it restores the edge wherever the
 * painting spilled over it. The ground is at height 0, and x = 0 runs down the middle of a figure.
 */
#include "content/targets/People.h"

#include "content/modelling/DetailPictures.h"

namespace {

constexpr int Allied = 2;  // the pack of an older war
// How deep the coloured edge reaches in from the outline. Prime and Finish must use the same
// width, or the shading would not start where the edge ends.
constexpr float Rim = 2.4f;
// Corners of every figure's picture. Outlines have to stay within them: the zombie's hand reaches
// x = 53, the civilian's fingertips a height of 189.
constexpr Vector2 Low{-56, -1}, High{56, 190};

constexpr Colour Skin{0.8f, 0.58f, 0.44f}, Black{0.07f, 0.07f, 0.08f}, Steel{0.3f, 0.32f, 0.34f};

// Scales red, green and blue but leaves the alpha as it is: Skin's red of 0.8 becomes 0.44 by
// default.
Colour Darker(Colour colour, float by = 0.55f) { return colour * Colour{by, by, by, 1}; }

// A sleeve or a leg that stands out from what is behind it.
void Limb(Canvas& paint, std::vector<Vector2> joints, float width, Colour colour) {
  // All dark strokes come before all coloured ones. In a single pass, the dark border of the
  // forearm would cut across the upper arm at the elbow.
  for (size_t i = 1; i < joints.size(); ++i) {
    paint.Fill(Canvas::Stroke(joints[i - 1], joints[i], width + 2.2f), Darker(colour));
  }
  for (size_t i = 1; i < joints.size(); ++i) {
    paint.Fill(Canvas::Stroke(joints[i - 1], joints[i], width), colour);
  }
}

// All that is cut out gets an edge, and what is within it a colour.
Canvas::Shape Prime(People::Person& person, Colour rim, Colour within) {
  // Shapes give a depth that is positive inside and negative outside. The greatest depth of all
  // parts makes one outline of them: a point 1 deep in the head but 5 deep in the body counts as
  // 5, so no edge runs across the neck.
  std::vector<Canvas::Shape> parts{Cutout::Within(person.body), Cutout::Within(person.head)};
  for (const Outline& leg : person.legs) parts.push_back(Cutout::Within(leg));
  Canvas& paint = person.cutout.paint;
  const Canvas::Shape whole = paint.Kept([=](Vector2 point) {
    // Starts below any real depth, as points outside every part must stay negative.
    float deepest = std::numeric_limits<float>::lowest();
    for (const Canvas::Shape& part : parts) deepest = std::max(deepest, part(point));
    return deepest;
  });
  paint.Fill(Canvas::Box((Low + High) / 2.0f, High - Low), rim);
  paint.Fill(whole, within, Rim);
  return whole;
}

// Rounds all parts by their shade, paints their edge anew, and lets the weather peel it off here and there.
void Finish(People::Person& person, const Canvas::Shape& whole, Colour rim) {
  constexpr Colour Plywood{0.62f, 0.49f, 0.33f};
  Canvas& paint = person.cutout.paint;
  // Shade grows with depth, from 0.62 where the edge ends to 1.04 ten units further in, so the
  // middle of a part looks nearer than its sides.
  paint.Shade([=](Vector2 point) { return SmoothStep(0.62f, 1.04f, Clamp01((whole(point) - Rim) / 10)); });
  // Positive wherever the depth is below Rim, outside the outline too. This covers clothes that
  // were painted too wide, and it follows the shading so that the edge keeps its full colour.
  paint.Fill([=](Vector2 point) { return Rim - whole(point); }, rim);
  const auto peeled = [=](Vector2 point) {
    const float depth = whole(point);
    // Spares the noise where nothing could peel: beyond a depth of 3.6 the last term below is
    // negative anyway.
    if (depth < -1 || depth > 2 * Rim) return -1.0f;
    const float weather = DetailPictures::Clouds(point.x / 80, point.y / 80, 12, 12, 4) - 0.67f;
    // Both terms must be positive: clouds above 0.67, and a depth under 3.6. Clouds of 0.7 at
    // depth 1 give the smaller of 0.6 and 2.6, so plywood shows there.
    return std::min(20 * weather, 1.5f * Rim - depth);
  };
  paint.Fill(peeled, Plywood);
  person.cutout.Dry();
}

// Pupils go on after the eyes and share their middles, so the figure looks straight ahead.
void Face(Canvas& paint, float y, Colour eyes) {
  for (const float side : {-1.0f, 1.0f}) {
    paint.Fill(Canvas::Oval({side * 3.4f, y}, {1.9f, 1.2f}), eyes);
    paint.Fill(Canvas::Disc({side * 3.4f, y}, 0.9f), Black);
  }
}

}  // namespace

People::Person People::Gunman(int pack, TargetType) {
  const bool isSoldier = pack == Allied;
  // Mirrored takes the right half only, from between the legs up to the neck. The head starts at
  // 150 and the body ends at 155, so the two overlap and leave no gap. The boxes in solid are a
  // coarser form of trunk and legs.
  Person person{.cutout = Cutout(Low, High),
                .body = Cutout::Mirrored({{0, 74, 2},
                                          {5, 1, 1},
                                          {20, 0, 1},
                                          {20, 6, 2},
                                          {17, 40, 5},
                                          {19, 80, 5},
                                          {18, 97, 4},
                                          {32, 106, 5},
                                          {33, 114, 5},
                                          {27, 141, 9},
                                          {9, 149, 4},
                                          {7, 155, 2}}),
                .head = isSoldier ? Cutout::Mirrored(
                                        {{8, 150, 6}, {9, 160, 2}, {15, 162, 2}, {12, 172, 7}, {0, 178, 12}})
                                  : Box(-10, 150, 10, 177, 9.5f),
                .legs = {},
                .solid = {{-26, 74, 26, 148}, {-19, 0, 19, 74}}};
  constexpr Colour Danger{0.93f, 0.12f, 0.05f};
  const Colour jacket = isSoldier ? Colour{0.38f, 0.42f, 0.4f} : Colour{0.16f, 0.17f, 0.2f};
  const Canvas::Shape whole = Prime(person, Danger, jacket);
  Canvas& paint = person.cutout.paint;
  // Boxes may be wider than the legs, as Finish trims them. The trousers end at 83, and the belt
  // from 81 to 87 hides that seam; the boots cover everything below 19.
  paint.Fill(Canvas::Box({0, 44}, {44, 78}), isSoldier ? Darker(jacket, 0.8f) : Colour{0.25f, 0.24f, 0.22f});
  paint.Fill(Canvas::Box({0, 9}, {44, 20}), Black);
  paint.Fill(Canvas::Box({0, 84}, {44, 6}), Black);
  paint.Fill(Canvas::Box({0, 84}, {7, 4.5f}), Steel);
  for (const float x : {-11.0f, 0.0f, 11.0f}) paint.Fill(Canvas::Box({x, 96}, {9, 12}), Darker(jacket));

  // The head is hooded, or has a helmet.
  if (isSoldier) {
    paint.Fill(Canvas::Box({0, 158}, {18, 10}), Skin);
    Face(paint, 158.5f, {0.95f, 0.95f, 0.9f});
    // Painted after the face, whose skin ends at 163, so the helmet sits over the brow.
    paint.Fill(Canvas::Box({0, 170}, {32, 15}), {0.3f, 0.34f, 0.32f});
    paint.Fill(Canvas::Box({0, 163}, {32, 1.6f}), Black);
  } else {
    // The hood covers the whole head first, then a slit of skin is laid over it for the eyes.
    paint.Fill(Canvas::Box({0, 165}, {24, 32}), Black);
    paint.Fill(Canvas::Oval({0, 166}, {8, 3.2f}, 4), Skin);
    Face(paint, 166, {0.95f, 0.95f, 0.9f});
  }

  // A rifle across the chest, its magazine, and the arms that hold it.
  paint.Fill(Canvas::Box({0, 124}, {17, 17}), {0.85f, 0.1f, 0.05f});
  // A wider steel stroke under the black one leaves a light border, without which the rifle would
  // vanish against dark clothes.
  paint.Fill(Canvas::Stroke({-20, 107}, {24, 136}, 7.5f), Steel);
  paint.Fill(Canvas::Stroke({-20, 107}, {24, 136}, 5), Black);
  paint.Fill(Canvas::Stroke({3, 118}, {9, 106}, 4.5f), Black);
  // The arms come after the rifle and the hands after the arms, so that the figure seems to hold
  // it.
  Limb(paint, {{-25, 137}, {-27, 112}, {-9, 111}}, 9, jacket);
  Limb(paint, {{25, 137}, {28, 115}, {12, 125}}, 9, jacket);
  paint.Fill(Canvas::Disc({-8, 112}, 4.4f), Skin);
  paint.Fill(Canvas::Disc({11, 126}, 4.4f), Skin);
  Finish(person, whole, Danger);
  return person;
}

People::Person People::Civilian(int pack, TargetType) {
  // The raised arms belong to the body's outline, so they do not come off. Each has its own box in
  // solid, after trunk and legs.
  Person person{
      .cutout = Cutout(Low, High),
      .body = Cutout::Mirrored({{0, 74, 2},   {4, 1, 1},    {17, 0, 1},   {17, 5, 2},   {14, 40, 5},
                                {17, 80, 5},  {15, 100, 5}, {18, 126, 3}, {40, 133, 6}, {45, 146, 4},
                                {44, 168, 3}, {48, 173, 3}, {46, 189, 5}, {31, 189, 5}, {29, 173, 3},
                                {32, 168, 3}, {32, 150, 3}, {18, 146, 6}, {8, 149, 3},  {6, 155, 2}}),
      .head = Box(-10.5f, 150, 10.5f, 177, 10),
      .legs = {},
      .solid = {{-18, 74, 18, 150}, {-16, 0, 16, 74}, {18, 133, 46, 188}, {-46, 133, -18, 188}}};
  constexpr Colour Harmless{0.92f, 0.92f, 0.9f};
  const Colour shirt = pack == Allied ? Colour{0.85f, 0.66f, 0.2f} : Colour{0.2f, 0.5f, 0.82f};
  const Canvas::Shape whole = Prime(person, Harmless, shirt);
  Canvas& paint = person.cutout.paint;
  paint.Fill(Canvas::Box({0, 42}, {40, 80}), {0.32f, 0.4f, 0.62f});
  paint.Fill(Canvas::Stroke({0, 0}, {0, 76}, 1.4f), {0.18f, 0.23f, 0.4f});
  paint.Fill(Canvas::Box({0, 6}, {40, 9}), {0.5f, 0.3f, 0.18f});
  for (const float side : {-1.0f, 1.0f}) {
    Limb(paint, {{side * 17, 139}, {side * 38, 140}, {side * 38, 163}}, 10, shirt);
    // Larger than the hand; the outline gives it its form. Dark lines then part the fingers.
    paint.Fill(Canvas::Box({side * 38, 180}, {24, 26}), Skin);
    for (const float finger : {-3.6f, 0.0f, 3.6f}) {
      paint.Fill(Canvas::Stroke({side * 38 + finger, 180}, {side * 38 + finger, 190}, 0.7f), Darker(Skin));
    }
  }
  paint.Fill(Canvas::Box({0, 150}, {11, 10}), Skin);
  // Hair fills the head, and the smaller oval of the face leaves it showing above and at the
  // sides.
  paint.Fill(Canvas::Box({0, 165}, {24, 30}), {0.4f, 0.24f, 0.12f});
  paint.Fill(Canvas::Oval({0, 162}, {7.6f, 9.5f}), Skin);
  Face(paint, 164, {1, 1, 1});
  paint.Fill(Canvas::Oval({0, 156.5f}, {2, 1.7f}), {0.45f, 0.12f, 0.1f});
  Finish(person, whole, Harmless);
  return person;
}

People::Person People::Zombie(int pack, TargetType type) {
  // Nothing is mirrored, as the pose is uneven. The legs are outlines of their own that reach up
  // to 76 while the trunk starts at 72, which hides the joint. They are left out of solid.
  Person person{
      .cutout = Cutout(Low, High),
      .body = {{18, 72, 3},   {17, 98, 4},   {20, 119, 3},  {36, 110, 3},  {45, 99, 3},   {53, 104, 3},
               {46, 122, 5},  {28, 143, 8},  {9, 147, 3},   {5, 153, 2},   {-8, 153, 2},  {-10, 148, 3},
               {-24, 147, 6}, {-36, 162, 3}, {-43, 180, 3}, {-52, 176, 3}, {-47, 156, 5}, {-31, 131, 5},
               {-19, 120, 3}, {-17, 98, 4},  {-18, 72, 3}},
      .head = {{7, 150, 5}, {11, 163, 6}, {6, 177, 8}, {-9, 178, 8}, {-13, 165, 7}, {-9, 151, 5}},
      .legs = {{{2, 76, 2}, {4, 0, 1}, {21, 0, 1}, {21, 6, 2}, {15, 38, 5}, {18, 76, 3}},
               {{-2, 76, 2}, {-18, 76, 3}, {-17, 44, 5}, {-23, 5, 2}, {-23, 0, 1}, {-7, 0, 1}}},
      .solid = {{-20, 72, 20, 149}, {20, 102, 50, 140}, {-50, 125, -20, 178}}};
  const struct {
    Colour skin, clothes;
  } looks[] = {{{0.45f, 0.68f, 0.3f}, {0.36f, 0.28f, 0.43f}},
               {{0.4f, 0.64f, 0.46f}, {0.42f, 0.28f, 0.18f}},
               {{0.6f, 0.66f, 0.28f}, {0.27f, 0.29f, 0.33f}}};
  // Any type but Zombie2 and Zombie3 gets the first look.
  const auto& look = looks[type == TargetType::Zombie3 ? 2 : type == TargetType::Zombie2 ? 1 : 0];
  // The Allied pack replaces the clothes of all three looks, but their skins still differ.
  const Colour clothes = pack == Allied ? Colour{0.42f, 0.42f, 0.27f} : look.clothes;
  constexpr Colour Green{0.62f, 0.9f, 0.15f};
  const Canvas::Shape whole = Prime(person, Green, clothes);
  Canvas& paint = person.cutout.paint;
  paint.Fill(Canvas::Box({0, 38}, {50, 76}), Darker(clothes, 0.7f));
  paint.Fill(Canvas::Box({0, 14}, {50, 30}), look.skin);  // its trousers are torn
  for (const float x : {-16.0f, -9.0f, 8.0f, 16.0f}) {
    // Tatters hang from 32 down to 20, across the trouser hem at 29.
    paint.Fill(Canvas::Polygon({{x - 4, 32}, {x + 4, 32}, {x + 1, 20}}), Darker(clothes, 0.7f));
  }
  Limb(paint, {{23, 134}, {38, 115}, {48, 104}}, 9, look.skin);
  Limb(paint, {{-24, 138}, {-40, 160}, {-47, 175}}, 9, look.skin);
  // Sleeves are 13 wide, enough to hide the bare arm with its dark border, which is 11.2.
  paint.Fill(Canvas::Stroke({23, 136}, {31, 125}, 13), clothes);
  paint.Fill(Canvas::Stroke({-22, 138}, {-32, 150}, 13), clothes);

  // Ribs show through the shirt.
  paint.Fill(Canvas::Oval({5, 112}, {9, 14}), Darker(look.skin, 0.45f));
  for (const float y : {104.0f, 110.0f, 116.0f, 122.0f}) {
    paint.Fill(Canvas::Stroke({-1, y}, {11, y - 1.5f}, 2.4f), {0.9f, 0.88f, 0.75f});
  }
  paint.Fill(Canvas::Stroke({-14, 128}, {-7, 98}, 3), {0.5f, 0.05f, 0.04f});

  // Far larger than the head: it also bares the neck, down to 143, and the edge trims the rest.
  paint.Fill(Canvas::Disc({-1, 163}, 20), look.skin);
  paint.Fill(Canvas::Polygon({{-14, 172}, {-10, 180}, {7, 180}, {10, 173}, {2, 171}, {-4, 174}}),
             Darker(clothes, 0.4f));
  for (const Vector2& eye : {Vector2(-6, 166), Vector2(4, 165)}) {
    paint.Fill(Canvas::Disc(eye, 3.4f), Black);
    paint.Fill(Canvas::Disc(eye, 1.7f), {1, 0.95f, 0.25f});
  }
  paint.Fill(Canvas::Oval({-1, 156}, {5, 3}), {0.3f, 0.03f, 0.03f});
  for (const float x : {-4.0f, -1.0f, 2.0f})
    paint.Fill(Canvas::Box({x, 157.5f}, {1.6f, 2}), {0.95f, 0.92f, 0.75f});
  Finish(person, whole, Green);
  return person;
}
