/*
 * Models the room in metres from the middle of the counter. Build gathers tower, counter, walls
 * and leaning weapons in one Joinery and shows it with LightAt as its light; the polished top and
 * the sky are objects of their own, made afterwards. Tower, counter and walls are modelled one
 * side at a time, facing along z, and turned into place with Turn. AddTower and AddRacks have to
 * agree on which sides of the tower hold weapons.
 */
#include "content/dealer/ShopRoom.h"

#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "content/places/Bulb.h"
#include "content/places/Dice.h"
#include "content/places/Joinery.h"
#include "content/places/Stage.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

using enum Finish;

namespace {

// In metres, from the middle of the counter.
constexpr int Sides = 12;
// Tower, Counter and Room are measured to the middle of a side, not to a corner. The walls'
// corners lie at 4.4 / cos(15 degrees) = 4.56, still within the floor and ceiling, which reach 5
// each way.
constexpr float Counter = 2.04f, Tower = 0.62f, TowerHigh = 1.5f, Room = 4.4f, FloorAt = -0.9f,
                Ceiling = 1.9f;
// The counter's radius of 2.04 becomes 8.5 units.
constexpr float UnitsPerMetre = 10 / 2.4f;
// With twelve sides this is 0.268, so a side of the tower is 2 * 0.62 * 0.268 = 0.33 wide and a
// wall 2.36.
const float HalfSide = std::tan(glm::pi<float>() / Sides);  // of a side, for each metre from the middle

Quaternion Turn(int side, int sides = Sides) {
  return AroundAxis(Up, 360.0f * static_cast<float>(side) / static_cast<float>(sides));
}

// ---- Light

const std::vector<Bulb>& Bulbs() {
  // Made once, on the first call, since LightAt goes through the whole list for each point it is
  // asked about.
  static const std::vector<Bulb> bulbs = [] {
    std::vector<Bulb> all;
    for (int i = 0; i < Sides; ++i) {
      // Each is 0.05 below one of the shelves at 0.30, 0.56 and 0.82 in AddShelves; if those move,
      // these have to follow.
      for (const float y : {0.25f, 0.51f, 0.77f}) {
        all.push_back({Turn(i) * Vector3(0, y, Tower + 0.16f), {0.075f, 0.052f, 0.028f}});
      }
      all.push_back({Turn(i) * Vector3(0, 0.62f, Room - 0.22f), {0.42f, 0.29f, 0.16f}});
      if (i % 2 == 0) all.push_back({Turn(i) * Vector3(0, 1.5f, 2.4f), {0.55f, 0.46f, 0.34f}});
    }
    return all;
  }();
  return bulbs;
}

Vector3 LightAt(Vector3 point, Vector3 normal) {
  // What a point gets even where no bulb adds anything.
  Vector3 light(0.022f, 0.024f, 0.030f);
  for (const Bulb& bulb : Bulbs()) light += bulb.On(point, normal, 0.02f, 0.015f);
  return light;
}

// ---- The tower

void AddGoods(Joinery& side, float y, Dice& dice) {
  constexpr Finish Boxes[] = {Olive, RubberWall, Olive, Paper, GreenPaint, Timber, GreenPaint, RubberWall};
  const float half = Tower * HalfSide - 0.02f;
  // Fills the row from the left with boxes of random size. The first one that would stick out ends
  // the row, so the right end may stay empty.
  for (float x = -half; x < half - 0.06f;) {
    const float wide = 0.05f + 0.06f * dice.Next(), high = 0.06f + 0.12f * dice.Next();
    if (x + wide > half) break;
    // Up to a roll of 1 the index stays within the eight finishes: 7.99 is cut to 7.
    const Finish box = Boxes[static_cast<int>(dice.Next() * 7.99f)];
    const Vector3 middle(x + wide / 2, y + high / 2, Tower + 0.05f);
    side.Box(box, middle, {wide, high, 0.10f}, 0, 0.003f);
    if (box != Paper && box != Timber) {  // what is in it
      // The box's front is 0.05 from its middle, so the label lies 1.5 mm before it and does not
      // flicker against it.
      side.Wall(Paper, middle + Vector3(-0.32f * wide, -0.1f * high, 0.0515f), {0.64f * wide, 0, 0},
                {0, 0.3f * high, 0}, Forward, 1);
    }
    x += wide + (dice.Next() < 0.3f ? 0.04f : 0.006f);
  }
}

void AddShelves(Joinery& side, Dice& dice) {
  // The width is taken near the shelf's front edge, so that neighbouring shelves meet there and
  // overlap further in.
  const float wide = 2 * (Tower + 0.12f) * HalfSide;
  for (const float y : {0.04f, 0.30f, 0.56f, 0.82f, 1.08f}) {
    side.Box(Timber, {0, y, Tower + 0.06f}, {wide, 0.03f, 0.14f}, 0, 0.003f);
    // A strip of light under the shelf for the goods below; the lowest shelf has none below it.
    if (y > 0.1f) side.Box(Lamp, {0, y - 0.02f, Tower + 0.115f}, {wide - 0.05f, 0.008f, 0.012f});
    AddGoods(side, y + 0.015f, dice);
  }
}

void AddTower(Joinery& room) {
  // One set of dice with a fixed start serves all sides in turn. A roll more or less in AddGoods
  // changes all boxes after it.
  Dice dice(7);
  for (int i = 0; i < Sides; ++i) {
    Joinery side;
    const float half = Tower * HalfSide;
    // Sides 1, 4, 7 and 10, the same that AddRacks reaches with 1 + 3 * i.
    const bool hasRack = i % 3 == 1;
    side.Wall(hasRack ? GreenPaint : Timber, {-half, 0, Tower}, {2 * half, 0, 0}, {0, TowerHigh, 0}, Forward,
              0.1f);
    // Stands at the right corner only; the next side's turn brings the one for the left.
    side.Box(Timber, {half, TowerHigh / 2, Tower + 0.05f}, {0.03f, TowerHigh, 0.16f}, 0, 0.004f);
    side.Box(Timber, {0, TowerHigh, Tower + 0.05f}, {2.4f * half, 0.05f, 0.2f}, 0, 0.006f);
    if (hasRack) {
      // Its top is at 0.06, the height at which AddRacks sets the weapons down.
      side.Box(Timber, {0, 0.03f, Tower + 0.08f}, {2 * half, 0.06f, 0.14f}, 0, 0.006f);
      side.Box(Timber, {0, 0.72f, Tower + 0.03f}, {2 * half, 0.04f, 0.05f}, 0, 0.006f);
      side.Box(Lamp, {0, TowerHigh - 0.03f, Tower + 0.12f}, {2 * half - 0.05f, 0.01f, 0.016f});
    } else {
      AddShelves(side, dice);
    }
    room.Add(side, Turn(i));
  }
}

// ---- Around it

void AddCounter(Joinery& room) {
  constexpr int Planks = 48;
  const float wide = 2 * Counter * std::tan(glm::pi<float>() / Planks);
  for (int i = 0; i < Planks; ++i) {
    Joinery plank;
    plank.Box(Timber, {0, FloorAt / 2 - 0.03f, Counter - 0.07f}, {wide, -FloorAt - 0.06f, 0.04f});
    // The extra 4 mm close the joints further out: the brass reaches a radius of 2.062, where a
    // plank needs a width of 0.2703, and 0.2674 + 0.004 is enough. The rim ends 1 mm below height
    // 0, under the polished top.
    plank.Box(Timber, {0, -0.034f, Counter}, {wide + 0.004f, 0.066f, 0.03f}, 0, 0.006f);
    plank.Box(Brass, {0, -0.034f, Counter + 0.016f}, {wide + 0.004f, 0.02f, 0.012f}, 0, 0.004f);
    room.Add(plank, Turn(i, Planks));
  }
}

void AddWalls(Joinery& room) {
  room.Wall(Floor, {-5, FloorAt, -5}, {10, 0, 0}, {0, 0, 10}, Up, 0.4f);
  room.Wall(Plaster, {-5, Ceiling, -5}, {10, 0, 0}, {0, 0, 10}, -Up, 0.5f);
  for (int i = 0; i < Sides; ++i) {
    constexpr float Panel = 0.05f;
    const float half = Room * HalfSide;
    Joinery side;
    side.Wall(Timber, {-half, FloorAt, Room}, {2 * half, 0, 0}, {0, Panel - FloorAt, 0}, -Forward, 0.2f);
    side.Wall(GreenPaint, {-half, Panel, Room}, {2 * half, 0, 0}, {0, Ceiling - Panel, 0}, -Forward, 0.15f);
    side.Box(Timber, {0, Panel, Room - 0.02f}, {2 * half, 0.05f, 0.05f}, 0, 0);
    // Covers the corner to the next wall from floor to ceiling: 0.5 - 1.4 = -0.9 and 0.5 + 1.4 =
    // 1.9.
    side.Box(Timber, {half, 0.5f, Room - 0.03f}, {0.14f, 2.8f, 0.1f}, 0, 0);
    side.Box(Iron, {0, 0.6f, Room - 0.05f}, {0.05f, 0.16f, 0.1f}, 0, 0);  // a lamp between two pictures
    side.Box(Lamp, {0, 0.66f, Room - 0.14f}, {0.12f, 0.13f, 0.12f}, 0, 0);
    for (const float x : {-0.62f, 0.62f}) {
      side.Box(Timber, {x, 0.62f, Room - 0.02f}, {0.62f, 0.46f, 0.04f}, 0, 0);
      side.Box(i % 2 == 0 ? Paper : Olive, {x, 0.62f, Room - 0.045f}, {0.54f, 0.38f, 0.01f}, 0, 0);
      if (i % 2 == 0) side.Target({x, 0.62f, Room - 0.055f}, 0.28f);
    }
    room.Add(side, Turn(i));
  }
}

void AddRacks(Joinery& room) {
  constexpr std::string_view Racked[] = {"AK47", "M870", "M1GARAND", "SCARH"};
  const Resources::Glimpse glimpse(typeid(Model::Built));  // coarse copies do
  for (int i = 0; i < 4; ++i) {
    const Quaternion turn = Turn(1 + 3 * i);
    for (const float x : {-0.08f, 0.08f}) {
      // Two neighbours from the list for each rack, so that each weapon is seen twice: the last
      // rack holds SCARH and, past the end of the list, AK47.
      room.Lean(Racked[(i + (x > 0 ? 1 : 0)) % 4], turn * Vector3(x, 0.06f, Tower + 0.1f), turn, 0.09f);
    }
  }
}

// Staves that run to the middle, which is along v.
Shared<Texture> DrawStaves() {
  using DetailPictures::Clouds, DetailPictures::Noise;
  constexpr int Width = 512, Height = 256, Staves = 8;
  return Pictures::Of(Width, Height, [](int x, int y) {
    const float u = (static_cast<float>(x) + 0.5f) / Width, v = (static_cast<float>(y) + 0.5f) / Height;
    const float across = u * Staves, stave = std::floor(across), inStave = across - stave;
    // One value for a whole stave: it sets the stave's brightness and also shifts its grain, so
    // that neighbours differ.
    const float shade = Noise(stave / Staves, 0.1f, Staves, 3);
    const float bent = inStave * 5 + shade * 9 + 2.2f * Clouds(u, v, Staves * 2, 2, 4);
    const float ring = bent - std::floor(bent), pores = std::pow(Noise(u, v, 220, 5), 3.0f);
    // Dark only within a thirtieth of a stave from its edge, which is about two of its 64 pixels.
    const float joint = SmoothStep(0, 1, std::min(inStave, 1 - inStave) * 30);
    const float light = (0.78f + 0.34f * shade - 0.24f * ring * ring - 0.3f * pores) * (0.3f + 0.7f * joint);
    return Colour{0.30f * light, 0.165f * light, 0.1f * light, 1};
  });
}

// Polished: what stands on it can be seen in it.
void AddTop(const Ref<SceneObject>& place) {
  constexpr int Steps = 96;
  // The hole in the middle is hidden inside the tower, which begins at 0.62.
  constexpr float Radii[] = {0.3f, 0.9f, 1.3f, 1.7f, Counter};
  const auto mesh = Shared<Mesh>::Make();
  // The last spoke lies on the first but has its own vertices: the picture runs from 0 to 9 around
  // the top, and a shared spoke would squeeze all nine repeats back into the last step.
  for (int i = 0; i <= Steps; ++i) {
    const float part = static_cast<float>(i) / Steps, angle = glm::two_pi<float>() * part;
    for (const float radius : Radii) {
      mesh->vertices.push_back(
          {{std::sin(angle) * radius, 0, std::cos(angle) * radius}, Up, {part * 9, radius}, {1, 1, 1, 0.9f}});
    }
  }
  constexpr std::uint32_t Rings = std::size(Radii);
  for (std::uint32_t i = 0; i < Steps * Rings; ++i) {
    // The outermost vertex of a spoke has no neighbour further out; i + 1 would already be the
    // next spoke's innermost.
    if (i % Rings == Rings - 1) continue;
    mesh->triangles.insert(mesh->triangles.end(), {i, i + 1, i + Rings, i + Rings, i + 1, i + Rings + 1});
  }
  const auto top = NewObject("Top", place)->Add<MeshRenderer>();
  top->mesh = mesh;
  top->SetSharedMaterial(Shared<Material>::Make("Transparent", DrawStaves()));
}

void AddSky(const Ref<SceneObject>& place) {
  const auto sky = Stage::AddSky(place, "Surroundings", Resources::Load<Texture>("Cubemaps/Cubemap_Dealer"));
  sky->colour = sky->haze = {0.02f, 0.018f, 0.015f, 1};
  sky->above = Colour{0.30f, 0.28f, 0.26f, 1};
  sky->below = Colour{0.12f, 0.09f, 0.06f, 1};
  sky->exposure = 1.2f;
}

}  // namespace

Ref<SceneObject> ShopRoom::Build(const Ref<SceneObject>& parent) {
  const auto place = NewObject("Room", parent);
  place->SetLocalScale(One * UnitsPerMetre);
  Joinery room;
  AddTower(room);
  AddCounter(room);
  AddWalls(room);
  AddRacks(room);
  // Comes after the four calls that add to the Joinery, as it shows what has been gathered.
  room.Show(place, LightAt);
  AddTop(place);
  AddSky(place);
  return place;
}
