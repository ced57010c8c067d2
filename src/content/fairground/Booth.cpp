/*
 * Builds a fairground booth in metres, with z running from the player to the painted wall. AddTo
 * makes one object, and each helper hangs its own part below it; the helpers share constants but
 * read nothing from each other's objects. What is seen and what is hit are separate: meshes come
 * from Joinery, Marks, Cutout or plain renderers, while AddSolid lays simple boxes over the wall,
 * fences, counter and floor. The stripes of the awning also set the spacing of its flaps and front
 * bulbs.
 */
#include "content/fairground/Booth.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "attachments/paint/ColorChanger.h"
#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "content/places/Joinery.h"
#include "content/targets/Cutout.h"
#include "content/targets/Marks.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"

using Booth::Half;

namespace {

constexpr float Front = 4.5f, Back = 8.5f;           // along z
constexpr float FrontHigh = 2.6f, BackHigh = 3.35f;  // of the awning
// Odd, so that both outer stripes are red and the row looks the same from either side; AddFlaps
// relies on this.
constexpr int Stripes = 13;                          // of the awning
constexpr Colour White{0.97f, 0.95f, 0.9f}, Red{0.82f, 0.1f, 0.07f};

// An object that is not drawn and only stops things, tagged as wood.
void AddSolid(const Ref<SceneObject>& booth, Vector3 middle, Vector3 size) {
  const auto solid = NewObject("Board", booth);
  solid->Retag("Impact_Wood");
  solid->SetLocalPosition(middle);
  solid->Add<BoxCollider>()->SetSize(size);
}

// ---- The painted wall

float Hills(float x, float high, float wide, float shift) {
  // Swings between half of high and all of it: for 0.75, between 0.375 and 0.75.
  return high * (0.75f + 0.25f * std::sin(x / wide + shift));
}

Shared<Material> PaintWall(Vector2 size) {
  constexpr float PixelsPerMetre = 110;
  constexpr Colour Sky{0.35f, 0.67f, 0.88f}, Ray{0.55f, 0.8f, 0.93f}, Sun{1, 0.85f, 0.35f};
  constexpr Colour Far{0.36f, 0.66f, 0.38f}, Near{0.23f, 0.53f, 0.27f};
  const Vector2 sun(0, 0.3f);  // from the middle of the wall's foot
  Canvas wall({-size.x / 2, 0}, {size.x / 2, size.y}, PixelsPerMetre);
  // Each fill covers those before it, so the order runs from far to near: sky, rays, sun, clouds,
  // hills.
  wall.Fill([](Vector2) { return 1.0f; }, Sky);
  wall.Fill(
      [=](Vector2 point) {
        const Vector2 way = point - sun;
        // Positive in 14 wedges around the sun. Length times sine, divided by 14, is close to the
        // distance from the wedge's edge, which a fill needs for its border. The number must be
        // whole, or the rays would break where the angle jumps, straight below the sun.
        return glm::length(way) * std::sin(std::atan2(way.x, way.y) * 14) / 14;
      },
      Ray);
  wall.Fill(Canvas::Disc(sun, 0.95f), {1, 0.93f, 0.65f});
  wall.Fill(Canvas::Disc(sun, 0.8f), Sun);
  // Place and scale of each cloud. Its puffs are given for scale 1 as place and radius: at scale
  // 0.8 the right one sits 0.24 to the side with a radius of 0.152.
  for (const Vector3& cloud : {Vector3(-1.9f, 2.05f, 1),
                               {1.65f, 2.3f, 0.8f},
                               {2.2f, 1.3f, 0.7f},
                               {-0.6f, 2.5f, 0.6f},
                               {-2.4f, 1.15f, 0.6f}}) {
    for (const Vector3& puff : {Vector3(-0.3f, 0, 0.17f), {0, 0.08f, 0.25f}, {0.3f, 0, 0.19f}}) {
      wall.Fill(Canvas::Disc(Vector2(cloud) + Vector2(puff) * cloud.z, puff.z * cloud.z), White);
    }
    // A flat foot under the three puffs.
    wall.Fill(Canvas::Stroke(Vector2(cloud) - Vector2(0.4f, 0.08f) * cloud.z,
                             Vector2(cloud) + Vector2(0.42f, -0.08f) * cloud.z, 0.18f * cloud.z),
              White);
  }
  wall.Fill([](Vector2 point) { return Hills(point.x, 0.75f, 0.55f, 1) - point.y; }, Far);
  wall.Fill([](Vector2 point) { return Hills(point.x, 0.5f, 0.4f, 3) - point.y; }, Near);
  wall.Shade([=](Vector2 point) {  // upright boards under an awning, whose paint the years have thinned
    constexpr float Board = 0.3f, Gap = 0.009f;
    const float inBoard = Repeat(point.x, Board), board = std::floor(point.x / Board);
    // The sine only serves to give each board a tone of its own, from 0.88 to 1.02.
    const float own = 0.95f + 0.07f * std::sin(board * 12.9f);
    // Dark 9 mm to each side of a joint, so 18 mm in all, about two pixels.
    const float gap = std::min(inBoard, Board - inBoard) < Gap ? 0.55f : 1.0f;
    // The distance to the nearest border. The one from the top counts only 0.6, so the awning's
    // shadow reaches further down than those at the sides reach in. At the border itself 0.58 of
    // the light is left.
    const float edge = std::min({point.y, size.x / 2 - std::abs(point.x), (size.y - point.y) * 0.6f});
    const float worn = 0.86f + 0.3f * DetailPictures::Clouds(point.x / 8 + 0.5f, point.y / 24, 64, 12, 4);
    return own * gap * worn * (1 - 0.42f * std::exp(-edge / 0.35f));
  });
  return Shared<Material>::Make("Lit", wall.ToTexture());
}

void AddWall(const Ref<SceneObject>& booth) {
  constexpr float Foot = Booth::Floor;
  constexpr Vector2 Size{2 * Half, 3.31f - Foot};
  // Painted on the first call and kept for any further booth, as its size is fixed.
  static const Shared<Material> paint = PaintWall(Size);
  const auto wall = NewObject("Wall", booth);
  wall->SetLocalPosition({0, Foot + Size.y / 2, Back});
  wall->SetLocalScale({Size, 1});
  const auto renderer = wall->Add<MeshRenderer>();
  renderer->mesh = Mesh::Quad();
  renderer->SetSharedMaterial(paint);
  // Half its thickness behind the picture, so that its front is level with it.
  AddSolid(booth, {0, Foot + Size.y / 2, Back + 0.05f}, {Size, 0.1f});
}

// ---- The awning

void AddAwning(const Ref<SceneObject>& booth) {
  constexpr float Wide = 2 * (Half + 0.15f) / Stripes;
  const float deep = Back - Front, rise = BackHigh - FrontHigh;
  const auto awning = NewObject("Awning", booth);
  awning->SetLocalPosition({0, (FrontHigh + BackHigh) / 2, (Front + Back) / 2});
  // Tilts the awning so that its own z runs up the slope from front to back. The stripes below are
  // therefore as long as the slope, about 4.07, with 0.05 to spare at each end.
  awning->SetLocalRotation(LookRotation({0, rise, deep}));
  for (int i = 0; i < Stripes; ++i) {
    const float x = (static_cast<float>(i) - (Stripes - 1) / 2.0f) * Wide;
    Marks::AddPlain(NewObject("Stripe", awning), {x, 0, 0}, {Wide, 0.012f, std::hypot(deep, rise) + 0.1f},
                    i % 2 ? White : Red);
  }
  // The sun shines through cloth.
  for (const auto& stripe : awning->GetAllBelow<MeshRenderer>()) stripe->castsShadow = false;
}

// Its front edge: a rounded flap for each stripe.
void AddFlaps(const Ref<SceneObject>& booth) {
  constexpr float Wide = 200 * (Half + 0.15f) / Stripes, Side = Wide * Stripes / 2;  // centimetres
  constexpr float Notch = -16, Low = -32;
  Outline edge{{-Side, 0, 0.5f}, {Side, 0, 0.5f}};
  Cutout flaps({-Side, Low}, {Side, 0});
  flaps.paint.Fill(Canvas::Box({0, 0}, {2 * Side, 100}), White);
  // From right to left, so that the edge goes on from the upper right corner and makes a single
  // way around. Each flap adds its right notch and two rounded lower corners; the last notch, at
  // the far left, follows after the loop.
  for (int i = Stripes - 1; i >= 0; --i) {
    const float left = static_cast<float>(i) * Wide - Side;
    edge.push_back({left + Wide, Notch, 0.3f});
    // Half a centimetre in from each side leaves a gap of 1 cm between the lower ends of
    // neighbours.
    edge.push_back({left + Wide - 0.5f, Low, Wide * 0.42f});
    edge.push_back({left + 0.5f, Low, Wide * 0.42f});
    // Only the even ones, as white already covers the whole cloth.
    if (i % 2 == 0) flaps.paint.Fill(Canvas::Box({left + Wide / 2, 0}, {Wide, 100}), Red);
  }
  edge.push_back({-Side, Notch, 0.3f});
  flaps.paint.Shade([=](Vector2 point) {  // cloth that hangs in folds from its rail
    const float fold = std::sin((point.x + Side) / Wide * glm::two_pi<float>() * 1.5f + 0.4f * point.y / Low);
    // One and a half folds to a flap. The shadow below the rail is gone at 0.4 of the depth, 12.8
    // cm down.
    return (0.9f + 0.1f * fold) * (0.72f + 0.28f * SmoothStep(0, 1, point.y / Low * 2.5f));
  });
  flaps.Dry();
  const auto board = NewObject("Flaps", booth);
  flaps.Cut(board, edge, 1);
  board->SetLocalPosition({0, FrontHigh, Front});
  // This swaps left and right, so flap i hangs under stripe 12 - i. Both are even or both odd, and
  // the colours still match.
  board->SetLocalRotation(AroundAxis(Up, 180));
}

// ---- Lamps

// Every colour changes in every frame, so a bulb has few corners.
void AddBulb(Mesh& bulbs, Vector3 place, float radius) {
  constexpr std::uint32_t Rings = 6, Sides = 10;
  // Many bulbs share the mesh, so a bulb's corners count from where the last one ended.
  const auto first = static_cast<std::uint32_t>(bulbs.vertices.size());
  for (std::uint32_t ring = 0; ring <= Rings; ++ring) {
    const float height = glm::pi<float>() * (static_cast<float>(ring) / Rings - 0.5f);
    for (std::uint32_t side = 0; side < Sides; ++side) {
      const float around = glm::two_pi<float>() * static_cast<float>(side) / Sides;
      const Vector3 way(std::cos(height) * std::sin(around), std::sin(height),
                        std::cos(height) * std::cos(around));
      // The picture is laid on from the front, so its middle falls on the point of the bulb that
      // faces along z.
      bulbs.vertices.push_back(
          {.position = place + way * radius, .normal = way, .texture = Vector2(way) * 0.5f + 0.5f});
      // The topmost ring has no ring above it to join with. That leaves 70 vertices and 120
      // triangles for a bulb.
      if (ring == Rings) continue;
      // The remainder closes the ring: side 9 joins side 0.
      const std::uint32_t low = first + ring * Sides + side, next = first + ring * Sides + (side + 1) % Sides;
      for (const std::uint32_t corner : {low, next, low + Sides, next, next + Sides, low + Sides})
        bulbs.triangles.push_back(corner);
    }
  }
}

// Their colours follow from where they are in the mesh. It is enlarged, so that neighbours differ.
void AddBulbs(const Ref<SceneObject>& booth) {
  constexpr float Enlarged = 3;
  const auto bulbs = Shared<Mesh>::Make();
  const auto add = [&](Vector3 place) { AddBulb(*bulbs, place * Enlarged, 0.042f * Enlarged); };
  constexpr int Row = 18;
  for (int i = 0; i <= Row; ++i) {  // along the wall's top, hanging a little between its hooks
    const float x = (2 * static_cast<float>(i) / Row - 1) * (Half - 0.1f);
    // The sine is 0 at bulbs 0, 6, 12 and 18, which are the hooks, and the string hangs lowest,
    // 0.1 down, at 3, 9 and 15.
    add({x, 3.08f - 0.1f * std::abs(std::sin(static_cast<float>(i) * glm::pi<float>() / 6)), Back - 0.12f});
  }
  for (int i = 0; i <= Stripes; ++i) {
    // Just at the seams between the stripes, and at both ends, so there is one bulb more than
    // stripes.
    const float x = (2 * static_cast<float>(i) / Stripes - 1) * (Half + 0.15f);
    add({x, FrontHigh - 0.1f, Front - 0.05f});
  }
  const auto string = NewObject("Bulbs", booth);
  // Undoes the enlargement for the eye: a height of 3.08 is 9.24 in the mesh and 3.08 again in the
  // booth.
  string->SetLocalScale(One / Enlarged);
  const auto renderer = string->Add<MeshRenderer>();
  renderer->mesh = bulbs;
  static const Shared<Material> glass = Shared<Material>::Make(  // brightest where the wire glows
      "Unlit", Pictures::Round(32, [](float fromMiddle) {
        const float light = 0.62f + 0.9f * SmoothStep(1, 0, fromMiddle * 1.1f);
        return Colour{light, light, light, 1};
      }));
  renderer->SetSharedMaterial(glass);
  renderer->castsShadow = false;
  string->Add<ColorChangerVertex>();
}

// ---- Woodwork

void AddWoodwork(const Ref<SceneObject>& booth) {
  constexpr float Fence = 1.1f, Board = 0.2f, Counter = Booth::PlayerAt + 1.2f;
  Joinery wood(4.2f);
  wood.Box(Finish::Timber, {0, Booth::Floor - 0.03f, (Front + Back) / 2}, {2 * Half, 0.06f, Back - Front});
  wood.Box(Finish::BlueSheet, {0, Booth::Floor / 2, Front + 0.02f}, {2 * Half, Booth::Floor, 0.04f});
  int number = 0;
  // Twenty boards with their middles from 4.6 to 8.4, red first.
  for (float z = Front + Board / 2; z < Back; z += Board) {
    const Finish paint = ++number % 2 ? Finish::RedBoard : Finish::Board;
    for (const float side : {-Half, Half}) wood.Box(paint, {side, Fence / 2, z}, {0.04f, Fence, Board});
  }
  for (const float z : {Front, Back}) {
    // The comparison is exact, because z is a copy of the constant.
    const float high = z == Front ? FrontHigh : BackHigh;
    constexpr float Ring = 0.24f;
    number = 0;
    // Whole rings only, so a post may end a little above its height: eleven rings at the front
    // reach 2.64, fourteen at the back 3.36.
    for (float y = Ring / 2; y < high; y += Ring) {
      const Finish paint = ++number % 2 ? Finish::Board : Finish::RedBoard;
      for (const float side : {-Half, Half}) wood.Drum(paint, {side, y, z}, {0.13f, Ring, 0.13f});
    }
  }
  wood.Box(Finish::Timber, {0, 0.95f, Counter}, {2 * Half, 0.06f, 0.5f}, 0, 0.012f);
  wood.Box(Finish::RedBoard, {0, 0.47f, Counter + 0.1f}, {2 * Half - 0.1f, 0.9f, 0.05f});
  wood.Box(Finish::Brass, {0, 0.95f, Counter + 0.256f}, {2 * Half, 0.03f, 0.012f}, 0, 0.004f);
  // Stands on the counter's top, 0.95 + 0.03 = 0.98, which is also the top of the counter's solid
  // box below.
  wood.Ammunition({-1.05f, 0.98f, Counter}, 5);
  wood.Shade([](Vector3 point) {  // little light comes in under the awning
    const float inside = SmoothStep(0, 1, (point.z - Front) / (Back - Front));
    // The distance to the nearest side or to the back wall. It is negative on the outer half of
    // the posts, which is why it is held at 0 below. In the back corners 0.65 * 0.65 = 0.42 of the
    // light is left.
    const float corner = std::min(Half - std::abs(point.x), Back - point.z);
    return point.z < Front - 0.2f
               ? 1
               : (1 - 0.35f * inside) * (1 - 0.35f * std::exp(-std::max(0.0f, corner) / 0.3f));
  });
  wood.Show(booth);
  // One box for the whole fence on each side, in place of its twenty boards.
  for (const float side : {-Half, Half}) {
    AddSolid(booth, {side, Fence / 2, (Front + Back) / 2}, {0.04f, Fence, Back - Front});
  }
  AddSolid(booth, {0, 0.49f, Counter}, {2 * Half, 0.98f, 0.5f});
  AddSolid(booth, {0, Booth::Floor / 2, (Front + Back) / 2}, {2 * Half, Booth::Floor, Back - Front});
}

}  // namespace

void Booth::AddTo(const Ref<SceneObject>& fairground) {
  const auto booth = NewObject("Booth", fairground);
  AddWoodwork(booth);
  AddWall(booth);
  AddAwning(booth);
  AddFlaps(booth);
  AddBulbs(booth);
}
