/*
 * Makes the signs of the event map from outlines written as code. Functions without parameters
 * compose each shape from strokes, boxes, discs and polygons, and a table pairs them with names.
 * Register walks through that table and leaves, for each name, a function that makes the material.
 * Only when that function runs is the shape built and turned into a picture, either struck as
 * brass relief or painted flat, as the table says.
 */
#include "content/map/Signs.h"

#include "content/interface/Theme.h"
#include "content/reliefs/Relief.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

using Shape = Canvas::Shape;

constexpr Vector3 PolishedBrass{1.2f, 0.74f, 0.25f};

// ---- Weapons, their muzzles to the right

Shape Pistol() {
  // In these outlines y points up and the picture spans about -1 to 1, so the grip hangs down to
  // -0.75. The ring and the small box reach into the outline; placed further off, they would float
  // beside it.
  return Canvas::Any({Canvas::Polygon({{-0.8f, 0.55f},
                                       {0.9f, 0.55f},
                                       {0.9f, 0.18f},
                                       {-0.02f, 0.1f},
                                       {-0.14f, -0.02f},
                                       {-0.32f, -0.75f},
                                       {-0.84f, -0.75f},
                                       {-0.66f, 0.02f},
                                       {-0.8f, 0.2f}}),
                      Canvas::Ring({0.1f, -0.06f}, 0.2f, 0.08f), Canvas::Box({0.78f, 0.58f}, {0.1f, 0.12f})});
}

// Three of the weapons share this. The parameter is the x at which the stock ends in front, and it
// must lie within the body that follows: the rifle's begins at 0.05 - 0.75 / 2 = -0.325, a little
// behind its grip at -0.3.
Shape Stock(float grip) {
  return Canvas::Polygon(
      {{-0.97f, 0.12f}, {-0.97f, -0.26f}, {-0.86f, -0.27f}, {grip, -0.06f}, {grip, 0.16f}, {-0.6f, 0.18f}});
}

Shape Rifle() {
  return Canvas::Any({Stock(-0.3f), Canvas::Box({0.05f, 0.07f}, {0.75f, 0.16f}),
                      Canvas::Stroke({0, 0.12f}, {0.95f, 0.12f}, 0.06f),
                      Canvas::Stroke({-0.3f, 0.33f}, {0.28f, 0.33f}, 0.11f),
                      Canvas::Box({0, 0.24f}, {0.28f, 0.12f}),
                      Canvas::Ring({-0.24f, -0.04f}, 0.09f, 0.045f)});
}

Shape Assault() {
  // The two polygons below begin at y = 0.02, inside the body, whose lower edge is at 0.1 - 0.22 /
  // 2 = -0.01. Raise the body and they come off.
  return Canvas::Any(
      {Stock(-0.45f), Canvas::Box({-0.2f, 0.1f}, {0.55f, 0.22f}), Canvas::Box({0.28f, 0.1f}, {0.46f, 0.17f}),
       Canvas::Stroke({0.4f, 0.12f}, {0.95f, 0.12f}, 0.06f), Canvas::Box({0.8f, 0.2f}, {0.05f, 0.18f}),
       Canvas::Polygon({{-0.36f, 0.02f}, {-0.2f, 0.02f}, {-0.3f, -0.36f}, {-0.46f, -0.33f}}),
       Canvas::Polygon({{-0.04f, 0.02f},
                        {0.13f, 0.02f},
                        {0.18f, -0.2f},
                        {0.3f, -0.4f},
                        {0.15f, -0.49f},
                        {0.02f, -0.27f}})});
}

Shape Smg() {
  return Canvas::Any({Canvas::Box({-0.06f, 0.14f}, {0.88f, 0.25f}),
                      Canvas::Stroke({0.3f, 0.15f}, {0.72f, 0.15f}, 0.1f),
                      Canvas::Stroke({-0.5f, 0.2f}, {-0.92f, 0.2f}, 0.06f),
                      Canvas::Stroke({-0.92f, 0.2f}, {-0.92f, -0.14f}, 0.07f),
                      Canvas::Polygon({{-0.34f, 0.04f}, {-0.14f, 0.04f}, {-0.22f, -0.4f}, {-0.42f, -0.38f}}),
                      Canvas::Polygon({{0.1f, 0.04f}, {0.26f, 0.04f}, {0.3f, -0.58f}, {0.13f, -0.58f}})});
}

Shape Shotgun() {
  return Canvas::Any({Stock(-0.3f), Canvas::Box({-0.15f, 0.07f}, {0.4f, 0.2f}),
                      Canvas::Stroke({0, 0.14f}, {0.95f, 0.14f}, 0.07f),
                      Canvas::Stroke({0, 0.02f}, {0.8f, 0.02f}, 0.07f),
                      Canvas::Box({0.4f, 0}, {0.36f, 0.16f}), Canvas::Ring({-0.24f, -0.06f}, 0.09f, 0.045f)});
}

// ---- What events are about

Shape Rings(Vector2 middle, float size) {
  // The widths scale with the size as well, so that a target of half the size is a true reduction
  // and three of them fit into one sign.
  return Canvas::Any({Canvas::Ring(middle, 0.86f * size, 0.16f * size),
                      Canvas::Ring(middle, 0.5f * size, 0.16f * size), Canvas::Disc(middle, 0.18f * size)});
}

// A gunman's cut-out that jumps up between others.
Shape Figures() {
  const auto figure = [](float x, float foot, float size) {
    // Turns measures of the figure, in which the foot is at 0 and the middle of the head at 1.32,
    // into places on the sign. With the foot at -0.85 and a size of 1.05 that middle comes to lie
    // at -0.85 + 1.32 * 1.05 = 0.54.
    const auto at = [=](float across, float up) { return Vector2(x + across * size, foot + up * size); };
    return Canvas::Any({Canvas::Disc(at(0, 1.32f), 0.25f * size),
                        Canvas::Polygon({at(-0.42f, 0), at(0.42f, 0), at(0.5f, 0.85f), at(0.3f, 1.02f),
                                         at(-0.3f, 1.02f), at(-0.5f, 0.85f)})});
  };
  const Shape front = figure(0, -0.85f, 1.05f);
  // The front figure made wider by 0.09. Cutting this from the two behind leaves an empty strip
  // around the front one, without which all three would run together into one blot. The shape is
  // captured by value, since it is used after this function has returned.
  const Shape gap = [front](Vector2 point) { return front(point) + 0.09f; };
  return Canvas::Any(
      {front,
       Canvas::Without(Canvas::Any({figure(-0.63f, -0.6f, 0.66f), figure(0.63f, -0.6f, 0.66f)}), gap)});
}

Shape Calendar() {
  // The window cut from the page is smaller and sits lower: it ends at -0.24 + 0.5 = 0.26 and the
  // page at -0.08 + 0.78 = 0.7, which leaves a broad band on top but only 0.12 at the bottom.
  const Shape page = Canvas::Oval({0, -0.08f}, {0.78f, 0.78f}, 8);
  return Canvas::Any({Canvas::Without(page, Canvas::Oval({0, -0.24f}, {0.64f, 0.5f}, 8)),
                      Canvas::Star({0, -0.25f}, 0.42f), Canvas::Stroke({-0.4f, 0.6f}, {-0.4f, 0.86f}, 0.14f),
                      Canvas::Stroke({0.4f, 0.6f}, {0.4f, 0.86f}, 0.14f)});
}

Shape Reticle() {
  std::vector<Shape> parts = {Canvas::Ring({0, 0}, 0.74f, 0.15f), Canvas::Disc({0, 0}, 0.1f)};
  // Each stroke starts at 0.26, clear of the dot of 0.1 in the middle, and runs out through the
  // ring to 0.91.
  for (const Vector2& way : {Vector2(1, 0), Vector2(-1, 0), Vector2(0, 1), Vector2(0, -1)}) {
    parts.push_back(Canvas::Stroke(way * 0.26f, way * 0.91f, 0.12f));
  }
  return Canvas::Any(std::move(parts));
}

Shape Skull() {
  const Shape bone = Canvas::Any(
      {Canvas::Oval({0, 0.2f}, {0.74f, 0.66f}, 2.3f), Canvas::Oval({0, -0.5f}, {0.42f, 0.4f}, 4)});
  std::vector<Shape> holes = {Canvas::Disc({-0.31f, 0.1f}, 0.2f), Canvas::Disc({0.31f, 0.1f}, 0.2f),
                              Canvas::Polygon({{0, -0.12f}, {0.11f, -0.33f}, {-0.11f, -0.33f}})};
  // The gaps between the teeth run on to -1, past the end of the jaw at -0.5 - 0.4 = -0.9, so that
  // they are open at the bottom.
  for (const float x : {-0.2f, 0.0f, 0.2f}) holes.push_back(Canvas::Stroke({x, -0.58f}, {x, -1}, 0.07f));
  return Canvas::Without(bone, Canvas::Any(std::move(holes)));
}

Shape Cup() {
  // The corners go down the right side and come back up the left one as its mirror image; whoever
  // moves one has to move its partner too.
  return Canvas::Any({Canvas::Polygon({{-0.5f, 0.82f},
                                       {0.5f, 0.82f},
                                       {0.46f, 0.3f},
                                       {0.26f, -0.06f},
                                       {0.08f, -0.18f},
                                       {0.08f, -0.5f},
                                       {0.4f, -0.62f},
                                       {0.4f, -0.82f},
                                       {-0.4f, -0.82f},
                                       {-0.4f, -0.62f},
                                       {-0.08f, -0.5f},
                                       {-0.08f, -0.18f},
                                       {-0.26f, -0.06f},
                                       {-0.46f, 0.3f}}),
                      Canvas::Ring({-0.52f, 0.45f}, 0.24f, 0.1f), Canvas::Ring({0.52f, 0.45f}, 0.24f, 0.1f)});
}

Shape PlayingCard() {
  // The spade is a hole in the card. Its discs overlap in the middle, being 0.19 from it with a
  // radius of 0.23, and the triangle begins about where they are widest, so that no slivers of
  // card remain between them.
  return Canvas::Without(
      Canvas::Oval({0, 0}, {0.62f, 0.88f}, 9),
      Canvas::Any({Canvas::Disc({-0.19f, -0.09f}, 0.23f), Canvas::Disc({0.19f, -0.09f}, 0.23f),
                   Canvas::Polygon({{-0.41f, 0}, {0.41f, 0}, {0, 0.55f}}),
                   Canvas::Box({0, -0.34f}, {0.12f, 0.36f})}));
}

Shape Explosion() {
  std::vector<Vector2> corners;
  for (int i = 0; i < 18; ++i) {
    // Corners stand 20 degrees apart, starting at the top, since sine is taken for x. Even ones
    // are tips, long and short by turns, and odd ones the notches between: 0.95, 0.46, 0.76, 0.46.
    // With nine tips the turns do not come out even, so the last tip and the first are both long.
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / 18,
                reach = i % 2 == 0 ? (i % 4 == 0 ? 0.95f : 0.76f) : 0.46f;
    corners.push_back(reach * Vector2(std::sin(angle), std::cos(angle)));
  }
  return Canvas::Without(Canvas::Polygon(std::move(corners)), Canvas::Disc({0, 0}, 0.2f));
}

// ---- What the player must know

Shape Padlock() {
  // The box of the second cut reaches up to -0.1 + 0.6 / 2 = 0.2 and takes away the lower part of
  // the ring, which leaves an arch above the body.
  return Canvas::Any(
      {Canvas::Without(
           Canvas::Oval({0, -0.3f}, {0.6f, 0.48f}, 7),
           Canvas::Any({Canvas::Disc({0, -0.22f}, 0.12f), Canvas::Box({0, -0.4f}, {0.09f, 0.3f})})),
       Canvas::Without(Canvas::Ring({0, 0.3f}, 0.38f, 0.16f), Canvas::Box({0, -0.1f}, {2, 0.6f}))});
}

Shape Cartridge() {
  return Canvas::Any({Canvas::Box({0, -0.82f}, {0.56f, 0.14f}), Canvas::Box({0, -0.22f}, {0.5f, 0.96f}),
                      Canvas::Oval({0, 0.34f}, {0.22f, 0.58f}, 2.2f)});
}

// The mark is a hole in the disc, through which the ground shows; it has to stay well within the
// radius of 0.92.
Shape Mark(const Shape& mark) { return Canvas::Without(Canvas::Disc({0, 0}, 0.92f), mark); }

Shape Exclamation() {
  return Canvas::Any({Canvas::Stroke({0, 0.5f}, {0, -0.08f}, 0.22f), Canvas::Disc({0, -0.46f}, 0.14f)});
}

Shape Tick() {
  return Canvas::Any({Canvas::Stroke({-0.44f, 0}, {-0.12f, -0.36f}, 0.2f),
                      Canvas::Stroke({-0.12f, -0.36f}, {0.46f, 0.38f}, 0.2f)});
}

// Turn behind what is chosen.
Shape Rays() {
  std::vector<Shape> rays;
  for (int i = 0; i < 8; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / 8;
    const auto tip = [&](float aside) {
      return 0.98f * Vector2(std::sin(angle + aside), std::cos(angle + aside));
    };
    // Each ray is 0.34 radians wide, some 19 degrees of the 45 from one to the next, so that the
    // gaps are a little wider than the rays.
    rays.push_back(Canvas::Polygon({{0, 0}, tip(-0.17f), tip(0.17f)}));
  }
  return Canvas::Any(std::move(rays));
}

// Holds a plain function, not a finished shape, so that the table can be constant and costs
// nothing until a sign is made.
struct Sign {
  std::string_view name;
  Shape (*shape)();
  bool isFlat = false;  // it only informs
};

// The name is the last part of the resource path, so changing one here breaks those who load it.
// Lambdas in this table must not capture anything, or they would not turn into function pointers.
constexpr Sign All[] = {
    {"Pistol", Pistol},
    {"Rifle", Rifle},
    {"Assault", Assault},
    {"SMG", Smg},
    {"Shotgun", Shotgun},
    {"Action", Figures},
    {"Daily", Calendar},
    {"Marksman", Reticle},
    {"Zombie", Skull},
    {"Competition", Cup},
    {"Alley", [] { return Rings({0, 0}, 1); }},
    {"Nominated", PlayingCard},
    {"Destruction", Explosion},
    {"Several",
     [] {
       return Canvas::Any(
           {Rings({0, 0.42f}, 0.5f), Rings({-0.48f, -0.4f}, 0.5f), Rings({0.48f, -0.4f}, 0.5f)});
     }},
    {"Padlock", Padlock},
    {"Cartridge", Cartridge, true},
    {"Attention", [] { return Mark(Exclamation()); }, true},
    {"Done", [] { return Mark(Tick()); }, true},
    {"NoMedal", [] { return Canvas::Ring({0, -0.28f}, 0.6f, 0.08f); }, true},
    {"Rays", Rays, true},
};

constexpr int Side = 128;

Shared<Texture> Paint(const Shape& shape) {
  Canvas canvas(Side);
  canvas.Fill(shape, Theme::Cream);
  return canvas.ToTexture();
}

Shared<Texture> Strike(const Shape& shape, Vector3 metal) {
  return Relief{.metal = metal, .marks = {{shape}}, .plate = Relief::Plate::None, .bevel = 0.13f}.Strike(
      Side);
}

}  // namespace

void Signs::Register() {
  const auto add = [](const std::string& path, auto picture) {
    // The picture is made inside the registered function, not here, so that registering all signs
    // draws none of them.
    Resources::Register<Material>(
        path, [picture](const std::string&) { return Shared<Material>::Make("Sprite", picture()); });
  };
  for (const Sign& sign : All) {
    const std::string path = fmt::format("Icons/Signs/{}", sign.name);
    if (sign.isFlat) {
      add(path, [sign] { return Paint(sign.shape()); });
      continue;
    }
    add(path, [sign] { return Strike(sign.shape(), PolishedBrass); });
  }
}
