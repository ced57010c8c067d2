#include "content/ranges/Scenery.h"

#include <fmt/format.h>

#include <map>

#include "content/modelling/Chunks.h"
#include "content/places/Daylight.h"
#include "content/places/Joinery.h"
#include "content/places/Terrain.h"
#include "content/ranges/AlleyRange.h"
#include "content/ranges/Furniture.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Lamps.h"
#include "content/ranges/Markings.h"
#include "content/ranges/Props.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/render/MeshRenderer.h"
#include "range/TorchSwapper.h"

namespace {

const char* SurfaceOf(Finish finish) {
  switch (finish) {
    case Finish::Timber:
    case Finish::Post:
    case Finish::Board:
      return "Impact_Wood";
    case Finish::Iron:
    case Finish::Olive:
    case Finish::YellowBarrel:
    case Finish::GreenBarrel:
    case Finish::RedSheet:
    case Finish::BlueSheet:
    case Finish::GreySheet:
      return "Impact_Metal";
    case Finish::Sacking:
      return "Impact_Dust";
    default:
      return "Impact_Concrete";
  }
}

// One object for each kind of surface.
void AddColliders(const Ref<SceneObject>& place, const Ground& ground) {
  std::map<std::string_view, Ref<SceneObject>> kinds;
  for (const Ground::Thing& thing : ground.Things()) {
    if (!thing.isSolid || thing.shape == Ground::Shape::Object) continue;
    const char* const surface = SurfaceOf(thing.finish);
    Ref<SceneObject>& solid = kinds[surface];
    if (!solid) solid = NewObject(surface, place), solid->Retag(surface);
    const auto collider = solid->Add<BoxCollider>();
    collider->SetCentre((thing.low + thing.high) / 2.0f);
    collider->SetSize(thing.high - thing.low);
  }
}

// Its number, on the side that the player sees first.
void Letter(Joinery& setting, const Ground::Thing& container, int number) {
  const Vector3 corner(container.high.x, container.high.y, container.low.z);
  setting.Text(Finish::WhitePaint, fmt::format("BM {:03}", number), corner + Vector3(-0.95f, -0.52f, 0.02f),
               0.34f);
}

// No two of what was made by the dozen have aged alike.
void Age(Mesh& mesh, size_t from, Dice& dice) {
  const float bright = 0.78f + 0.4f * dice.Next(), warm = 0.05f * dice.Next();
  for (size_t i = from; i < mesh.vertices.size(); ++i) {
    Colour& colour = mesh.vertices[i].colour;
    colour = colour * Colour{bright * (1 + warm), bright, bright * (1 - warm), 1};
  }
}

void Draw(Joinery& setting, const Ground& ground) {
  int container = 400;
  Dice dice(31);
  for (const Ground::Thing& thing : ground.Things()) {
    const Vector3 middle = (thing.low + thing.high) / 2.0f, size = thing.high - thing.low;
    Mesh& mesh = setting.Of(thing.finish);
    const size_t before = mesh.vertices.size();
    switch (thing.shape) {
      case Ground::Shape::Box:
        setting.Box(thing.finish, middle, size, 0, thing.round);
        break;
      case Ground::Shape::Crate:
        Props::Framed(setting, {thing.finish, Finish::Post, 0.1f, 0.022f, 1, 0.72f}, middle, size);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Container:
        Props::Framed(setting, {thing.finish, thing.finish, 0.15f, 0.03f, 0.8f, 1}, middle, size);
        Letter(setting, thing, container += 17);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Barrier:
        Props::Barrier(setting, thing.finish, middle, size);
        Age(mesh, before, dice);
        if (dice.Next() < 0.4f) Props::BarrierStripes(setting, middle, size);
        break;
      case Ground::Shape::Barrel:
        Props::Barrel(setting, thing.finish, middle, size);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Tyre:
        Props::Tyre(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Bag:
        setting.Bag(thing.finish, middle, size);
        break;
      case Ground::Shape::Roof:
        Props::Roof(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Gables:
        Props::Gables(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Disc:
        setting.Disc(thing.finish, middle, size.x / 2);
        break;
      case Ground::Shape::Face:
        setting.Wall(thing.finish, thing.low, {size.x, 0, 0}, {0, size.y, 0}, -Forward, 100);
        break;
      case Ground::Shape::Streaks:
      case Ground::Shape::Splashes:
        Props::Dirt(setting, thing.finish, middle, size, thing.shape == Ground::Shape::Splashes);
        break;
      case Ground::Shape::Room:
        setting.Box(thing.finish, middle, size, 0, 0);
        for (size_t i = before; i < mesh.vertices.size(); ++i)
          mesh.vertices[i].colour = {0.3f, 0.29f, 0.28f};
        break;
      case Ground::Shape::Unseen:
      case Ground::Shape::Object:
        break;
    }
  }
  // Everything is darker where it meets the ground.
  setting.Shade(
      [&](Vector3 point) { return 1 - 0.45f * std::exp((ground.OnGround(point).y - point.y) / 0.6f); });
}

std::vector<float> Lines(float from, float to, float apart) {
  std::vector<float> lines;
  for (float at = from; at < to + apart / 2; at += apart) lines.push_back(at);
  return lines;
}

Colour Times(Colour colour, float part) {
  return {colour.r * part, colour.g * part, colour.b * part, colour.a};
}

float ShadeBeside(const Ground& ground, float x, float z) {
  return 1 - 0.5f * std::exp(-ground.NearestTo(x, z) / 0.45f);
}

Shared<Material> AtNight(const Material& byDay) {
  const auto dark = Shared<Material>::Make(byDay);
  dark->colour = {0.13f, 0.17f, 0.29f, 1};
  return dark;
}

// ---- The ground of both ranges in the open

constexpr float Kerb = 0.01f;  // between pavement and turf, which lies a little under it
constexpr float Wide = 22.2f, Start = -5.8f, End = 49;  // of what is paved, from its middle and along z

float YardAt(float x, float z) {
  const float bank = std::max(SmoothStep(0, 1, (std::abs(x) - 24) / 6), SmoothStep(0, 1, (z - 50.5f) / 7));
  return bank * (4.2f + 2 * (Terrain::Patches(x, z, 0.12f, 0.12f) - 0.5f));
}

float FieldsAt(float x, float z) {
  const float away = std::max({std::abs(x) - 24, z - 54, 0.0f});
  return std::min(5.0f, away * away * 0.004f) * (0.6f + 0.8f * Terrain::Patches(x, z, 0.06f, 0.06f));
}

// What is painted on the yard, and what lorries have left there.
void AddMarks(Markings marks) {
  constexpr Colour Yellow{3.4f, 2.2f, 0.22f}, Joint{0.3f, 0.29f, 0.28f}, Tar{0.42f, 0.42f, 0.44f},
      Oil{0.3f, 0.29f, 0.28f};
  for (const float x : {-7.6f, 7.6f}) marks.Line({x, -3}, {x, 47}, 0.12f, Yellow);
  for (const float z : {4.5f, 14.5f, 24.5f, 34.5f}) marks.Line({-21.6f, z}, {21.6f, z}, 0.12f, Yellow);
  for (float x = -5; x < 5.5f; x += 1.25f) marks.Line({x, 5}, {x + 1.6f, 7}, 0.16f, Yellow);  // keep clear
  for (float x = -20; x < 21; x += 5) marks.Line({x, Start}, {x, 24}, 0.035f, Joint);
  for (float z = 1; z < 27; z += 5) marks.Line({-Wide, z}, {Wide, z}, 0.035f, Joint);
  for (const Vector3& leak :
       {Vector3(2.4f, 6.2f, 0.5f), {-3.1f, 11, 0.7f}, {8.8f, 7.5f, 0.6f}, {-9.5f, 6, 0.8f}, {-1, 19, 0.9f}})
    marks.Stain({leak.x, leak.y}, leak.z, Oil);
  marks.Tyres(std::array<Vector2, 5>{{{-21, 10}, {-12, 10.8f}, {-4, 12.5f}, {2.5f, 19}, {2.2f, 31}}});
  marks.Tyres(std::array<Vector2, 5>{{{5.5f, -5}, {4.6f, 4}, {6.5f, 11}, {13, 13.2f}, {22, 13}}});
  marks.Tyres(std::array<Vector2, 4>{{{-9, -5}, {-9.8f, 5}, {-6, 15}, {-5, 26}}});
  marks.Line({-2.5f, 8.4f}, {3.4f, 8.9f}, 1.5f, Tar);  // mended
  marks.Line({10.5f, 6}, {11.2f, 12}, 1.2f, Tar);
}

void AddPavement(Joinery& setting, const Ground& ground, Finish finish, float half) {
  const auto tint = [&](float x, float z) {
    const float stains = 0.5f + 0.62f * Terrain::Patches(x, z, 0.3f, 0.2f);
    return Times({}, ShadeBeside(ground, x, z) * stains);
  };
  Mesh& pavement = setting.Of(finish);
  if (finish == Finish::Concrete) AddMarks({pavement, Kerb, tint});
  Terrain::Add(
      pavement, Lines(-half, half, 0.75f), Lines(Start, End, 0.75f), [](float, float) { return Kerb; }, tint);
}

// Around the pavement, which leaves it out.
void AddTurf(Joinery& setting, const Ground& ground, const Terrain::HeightAt& heightAt, float paved) {
  const auto tint = [&](float x, float z) {
    const float patch = Terrain::Patches(x, z, 0.16f, 0.07f), beside = std::abs(x) - paved;
    const float trodden = SmoothStep(1, 0, beside / 3.5f) * SmoothStep(0, 1, (patch - 0.25f) * 5);
    const float shot =
        SmoothStep(0, 1, (z - 51) / 2) * SmoothStep(1, 0, (z - 55) / 2) * (std::abs(x) < 20 ? 0.8f : 0);
    const float worn = SmoothStep(0, 1, (patch - 0.55f) * 7) * 0.7f;
    return Times(Terrain::TintOf(patch, std::max({trodden, shot, worn})), ShadeBeside(ground, x, z));
  };
  Mesh& mesh = setting.Of(Finish::Turf);
  for (const float side : {-1.0f, 1.0f}) {
    std::vector<float> across = Lines(paved - 0.3f, 34, 1.1f);
    for (const float x : {40.0f, 52.0f, 70.0f, 95.0f, 125.0f}) across.push_back(x);
    for (float& x : across) x *= side;
    if (side < 0) std::ranges::reverse(across);
    std::vector<float> away = Lines(Start, End, 1.8f);
    away.insert(away.begin(), {-90, -60, -40, -26, -16, -10});
    Terrain::Add(mesh, across, away, heightAt, tint);
  }
  std::vector<float> across = Lines(-33, 33, 2.2f), away = Lines(End - 0.3f, 60, 1);
  for (const float x : {44.0f, 64.0f, 90.0f, 125.0f}) across.push_back(x), across.insert(across.begin(), -x);
  for (const float z : {66.0f, 76.0f, 92.0f, 115.0f, 145.0f}) away.push_back(z);
  Terrain::Add(mesh, across, away, heightAt, tint);
}

void AddTufts(Joinery& setting, const Ground& ground, const Terrain::HeightAt& heightAt, float paved,
              int count) {
  Dice dice(5);
  for (int i = 0; i < count; ++i) {
    const float side = dice.Next() < 0.5f ? -1.0f : 1.0f,
                x = side * (paved + 0.1f + 14 * dice.Next() * dice.Next());
    const float z = Start + dice.Next() * (End - Start + 8), tall = 0.09f + 0.16f * dice.Next();
    if (ground.NearestTo(x, z) > 0.1f)
      Terrain::AddTuft(setting.Of(Finish::Grass), dice, {x, heightAt(x, z), z}, tall);
  }
}

// What a shot into the ground meets.
void AddGroundCollider(const Ref<SceneObject>& place, const Mesh& mesh) {
  const auto earth = NewObject("Earth", place);
  earth->Retag("Impact_Dust");
  earth->Add<MeshCollider>()->SetSurface(Shared<Mesh>::Make(mesh));
}

// What throws no shadow that anybody would miss.
void ShowFlat(Joinery& setting, const Ref<SceneObject>& place) {
  const auto earth = NewObject("Ground", place);
  setting.Show(earth);
  for (const auto& renderer : earth->GetAllBelow<MeshRenderer>()) renderer->castsShadow = false;
}

// Wherever nobody walks or shoots.
void AddTrees(const Ref<SceneObject>& place, const Terrain::HeightAt& heightAt, Vector3 eye, Vector3 low,
              Vector3 high, int count, const std::function<bool(float x, float z)>& isFree,
              Daylight::Growth growth = Daylight::Growth::Trees) {
  Dice dice(17);
  std::vector<Vector3> feet;
  for (int i = 0; i < count; ++i) {
    const float x = Lerp(low.x, high.x, dice.Next()), z = Lerp(low.z, high.z, dice.Next());
    if (isFree(x, z)) feet.push_back({x, heightAt(x, z), z});
  }
  Lamps::SwapByTorch(Daylight::AddTrees(place, feet, eye, growth), AtNight);
}

void AddYard(const Ref<SceneObject>& place, int pack) {
  const Grounds::Range& range = Grounds::Of(pack);
  const float paved = pack == 2 ? 3.4f : Wide;
  const Terrain::HeightAt heightAt = pack == 2 ? FieldsAt : YardAt;
  Joinery things(100);
  Draw(things, range.ground);
  for (const Vector2& post : range.posts) {
    things.Ammunition(Vector3(post.x, 0, post.y) + Furniture::AmmunitionAt, 0);
  }
  things.Show(place);
  Joinery earth;
  AddPavement(earth, range.ground, pack == 2 ? Finish::Cobbles : Finish::Concrete, paved);
  AddTurf(earth, range.ground, heightAt, paved);
  AddGroundCollider(place, earth.Of(Finish::Turf));
  AddTufts(earth, range.ground, heightAt, paved, 2600);
  ShowFlat(earth, place);
  AddColliders(place, range.ground);
  AddTrees(place, heightAt, Zero, {-75, 0, -8}, {75, 0, 105}, 150,
           [&](float x, float z) { return heightAt(x, z) > 1 && (std::abs(x) > 29 || z > 57); });

  const auto floor = NewObject("Floor", place);
  floor->Retag("Impact_Concrete");
  floor->SetLocalPosition({0, -0.5f, (Start + End) / 2});
  floor->Add<BoxCollider>()->SetSize({2 * paved, 1, End - Start});
}

// ---- Beyond, for marksmen

constexpr int Farthest = 350;  // metres

// As far from the marksman as it says, and the farther the larger. None hides another, nor a target.
void AddBoard(Joinery& setting, int metres) {
  const auto away = static_cast<float>(metres);
  const float size = 0.7f + away * 0.011f, left = 14 - away * 0.013f;  // degrees
  const Vector3 foot =
      Grounds::Valley().ground.OnGround(Grounds::Lookout + AroundAxis(Up, -left) * Forward * away);
  setting.Box(Finish::Post, foot + Up * size * 0.6f, {0.07f * size, 1.2f * size, 0.05f});
  setting.Box(Finish::Board, foot + Vector3(0, size * 1.15f, -0.04f), {size * 1.5f, size * 0.75f, 0.03f});
  setting.Text(Finish::Ink, std::to_string(metres), foot + Vector3(0, size * 1.15f, -0.08f - size * 0.02f),
               size * 0.52f);
}

// How far into the woods a place is, which leave the valley open as wide as the marksman sees, and close it
// behind the last target.
float InWoods(float x, float z) {
  return std::max(std::abs(x) - 16 - (z - Grounds::Lookout.z) * 0.2f, z - 424);
}

Colour ValleyTint(float x, float z, float trodden = 0) {
  const float patch = Terrain::Patches(x, z, 0.05f, 0.03f);
  const Colour open = Terrain::TintOf(patch, std::max(SmoothStep(0, 1, (patch - 0.58f) * 7) * 0.8f, trodden));
  const float uneven = 0.62f + 0.76f * Terrain::Patches(x, z, 0.21f, 0.14f);
  return Times(open, uneven * (1 - 0.45f * SmoothStep(0, 1, InWoods(x, z) / 12 + 0.3f)));
}

// Past everything that stands in the valley.
constexpr Vector2 Track[] = {{5, 66},   {3, 78},  {-9, 100}, {-8, 124}, {-1, 152}, {2, 186},
                             {-1, 225}, {0, 262}, {2, 300},  {1, 350},  {-2, 398}, {12, 440}};

float TrackAt(float z) {
  const Vector2* next =
      std::ranges::find_if(Track + 1, std::end(Track) - 1, [z](Vector2 at) { return at.y > z; });
  return Lerp(next[-1].x, next->x, SmoothStep(0, 1, (z - next[-1].y) / (next->y - next[-1].y)));
}

// Two ruts with grass between them.
float Trodden(float x, float z) {
  const float aside = std::abs(x - TrackAt(z));
  return 0.9f * SmoothStep(0, 1, (1.9f - aside) / 0.7f) - 0.8f * SmoothStep(0, 1, (0.6f - aside) / 0.6f);
}

// A little over the turf, which is too coarse to show it, and looks the same around it.
constexpr float Over = 0.05f;

// The map of shadows doesn't reach as far as the valley.
void AddShadow(Mesh& turf, const Ground& ground, const Ground::Thing& thing) {
  constexpr Vector2 PerMetre{0.81f, 0.68f};  // away from the sun
  constexpr float Soft = 0.7f, Apart = 0.6f;
  const float high = thing.high.y - ground.OnGround(thing.low).y;
  const Vector2 reach = PerMetre * high;
  const auto apartFrom = [&](Vector2 point) {
    const Vector2 low(thing.low.x, thing.low.z), high(thing.high.x, thing.high.z);
    return glm::length(glm::max(glm::max(low - point, point - high), Vector2(0)));
  };
  const auto tint = [&](float x, float z) {
    float nearest = Soft;
    for (int i = 0; i <= 8; ++i) {
      nearest = std::min(nearest, apartFrom(Vector2(x, z) - reach * (static_cast<float>(i) / 8)));
    }
    const Vector3 part = Lerp(Vector3(0.25f, 0.31f, 0.42f), One, SmoothStep(0, 1, nearest / Soft));
    return ValleyTint(x, z, Trodden(x, z)) * Colour{part.x, part.y, part.z, 1};
  };
  Terrain::Add(
      turf, Lines(thing.low.x - Soft, thing.high.x + reach.x + Soft, Apart),
      Lines(thing.low.z - Soft, thing.high.z + reach.y + Soft, Apart),
      [&](float x, float z) {
        return ground.OnGround({x, 0, z}).y + 1.6f * Over;
      },
      tint);
}

void AddTrack(Mesh& turf, const Ground& ground) {
  Mesh track;
  Terrain::Add(
      track, {-1.9f, -1.2f, -0.6f, 0, 0.6f, 1.2f, 1.9f}, Lines(Track[0].y, std::end(Track)[-1].y, 4),
      [&](float x, float z) {
        return ground.OnGround({x + TrackAt(z), 0, z}).y + Over;
      },
      [](float x, float z) { return ValleyTint(x + TrackAt(z), z, Trodden(x + TrackAt(z), z)); });
  Chunks::Join(turf, track, [](Mesh::Vertex vertex) {
    vertex.position.x += TrackAt(vertex.position.z);
    return vertex;
  });
}

// Between the marksman and the first target: a fence, open where the track goes through, and a field behind
// it.
void AddField(Joinery& setting, const Ground& ground, Mesh& shadows) {
  constexpr float Apart = 2.6f, High = 1.15f;
  const auto fenceAt = [&](float x) { return ground.OnGround({x, 0, 87 + 3 * std::sin(x * 0.07f)}); };
  for (float x = -39; x < 39; x += Apart) {
    const Vector3 foot = fenceAt(x), next = fenceAt(x + Apart);
    setting.Box(Finish::Post, foot + Up * (High / 2), {0.13f, High, 0.13f});
    Daylight::AddSoftShadow(shadows, foot, {0.12f, High});
    if (std::abs(x + Apart / 2 - TrackAt(foot.z)) < Apart) continue;
    for (const float high : {0.45f, 0.95f}) {
      const Vector3 way = next - foot;
      setting.Add(Finish::Timber, *Mesh::Box(), (foot + next) / 2.0f + Vector3(0, high, -0.08f),
                  {0.01f, 0.12f, glm::length(way)}, LookRotation(way));
    }
  }
  constexpr Vector2 Bales[] = {{-19, 99}, {-26, 108}, {11, 97}, {16, 104},
                               {22, 118}, {-13, 121}, {6, 126}, {29, 104}};
  for (const Vector2& bale : Bales) {  // of straw
    constexpr float Size = 1.35f;
    const Vector3 foot = ground.OnGround({bale.x, 0, bale.y});
    setting.Add(Finish::Sacking, *Mesh::Cylinder(), foot + Up * (Size / 2 - 0.05f), {Size, 1.3f, Size},
                AroundAxis(Up, 7 * bale.x) * AroundAxis(Forward, 90));
    Daylight::AddSoftShadow(shadows, foot, {1, Size});
  }
}

void AddValley(const Ref<SceneObject>& place) {
  const Ground& ground = Grounds::Valley().ground;
  Joinery setting(100);
  Draw(setting, ground);
  std::vector<float> across = Lines(-36, 36, 3), away = Lines(Grounds::Lookout.z - 4, 90, 2);
  for (float x = 42; x < 330; x *= 1.25f) across.push_back(x), across.insert(across.begin(), -x);
  for (float z = 94; z < 520; z += z * 0.04f) away.push_back(z);
  const auto heightAt = [&](float x, float z) { return ground.OnGround({x, 0, z}).y; };
  Mesh slopes;
  Terrain::Add(slopes, across, away, heightAt, [](float x, float z) { return ValleyTint(x, z); });
  AddGroundCollider(place, slopes);
  Joinery earth;
  Mesh& turf = earth.Of(Finish::Turf);  // begins with what lies on top, so that nothing is painted twice
  for (const Ground::Thing& thing : ground.Things()) {
    if (thing.isSolid && thing.low.z > Grounds::Lookout.z + 10) AddShadow(turf, ground, thing);
  }
  AddTrack(turf, ground);
  Chunks::Join(turf, slopes, [](const Mesh::Vertex& vertex) { return vertex; });
  const auto bare = NewObject("Slopes", place);
  ShowFlat(earth, bare);
  for (const auto& renderer : bare->GetAllBelow<MeshRenderer>()) renderer->takesShadow = false;
  for (int metres = 100; metres < Farthest; metres += 50) AddBoard(setting, metres);
  Dice dice(9);
  for (int i = 0; i < 1400; ++i) {
    const float z = Grounds::Lookout.z + 3.2f + 30 * std::pow(dice.Next(), 1.7f),
                x = (dice.Next() * 2 - 1) * (z - 56);
    const float high = SmoothStep(0, 1, (Terrain::Patches(x, z, 0.3f, 0.2f) - 0.45f) * 5);
    Terrain::AddTuft(setting.Of(Finish::Grass), dice, ground.OnGround({x, 0, z}),
                     (0.08f + 0.14f * dice.Next()) * (0.8f + 1.2f * high));
  }
  setting.Ammunition(Grounds::Lookout + Furniture::AmmunitionAt, 0);
  const auto shadows = Shared<Mesh>::Make();
  AddField(setting, ground, *shadows);
  Daylight::ShowSoftShadows(NewObject("Shadows", place), shadows);
  setting.Show(place);
  AddColliders(place, ground);
  const auto isWood = [](float x, float z) { return InWoods(x, z) > 0; };
  AddTrees(place, heightAt, Grounds::Lookout, {-130, 0, 80}, {130, 0, 424}, 420, isWood);
  AddTrees(place, heightAt, Grounds::Lookout, {-150, 0, 424}, {150, 0, 480}, 200, isWood);
  AddTrees(
      place, heightAt, Grounds::Lookout, {-75, 0, 105}, {75, 0, 424}, 900,
      [&](float x, float z) {
        return !isWood(x, z) && std::abs(x - TrackAt(z)) > 3 && Terrain::Patches(x, z, 0.08f, 0.05f) > 0.5f &&
               ground.HasRoom(ground.OnGround({x, 0, z}), 0.5f);
      },
      Daylight::Growth::Shrubs);
}

// The last board, which the range shows by itself.
void AddSign(const Ref<SceneObject>& sign) {
  Joinery setting;
  AddBoard(setting, Farthest);
  setting.Show(sign);
}

// ---- Lamps and light

void AddLandscape(const Ref<SceneObject>& place, Vector3 middle, float away) {
  const auto landscape = Daylight::AddLandscape(place, away);
  landscape->SetLocalPosition(middle);
  Lamps::SwapByTorch(landscape, AtNight);
}

void AddLight(const Ref<SceneObject>& root) {
  const auto sun = Daylight::AddSun(root, "Directional light", {0, 0, 22});
  sun->shadowReach = 30;
  sun->shadowPixels = 1280;
  sun->object->Add<TorchSwapper>()->directionLight = true;
  Daylight::AddSky(root)->object->Retag("Exclude_NightMode");
  Lamps::AddNight(root, {0.03f, 0.045f, 0.08f, 1}, {0.14f, 0.18f, 0.28f, 1}, 1.1f);
}

}  // namespace

Ref<SceneObject> Scenery::Build(int pack) {
  if (pack == 0) return AlleyRange::Build();
  const auto root = NewObject();
  AddLight(root);
  const auto solid = NewObject("Mesh_DefaultRange", root);
  const auto sign = NewObject("Sign", solid);
  AddSign(sign);
  sign->SetActive(false);

  const auto yard = NewObject("Yard", root);
  AddYard(yard, pack);
  AddLandscape(yard, {0, 1, 25}, 118);
  const Grounds::Range& range = Grounds::Of(pack);
  for (const Vector3& lamp : range.lamps) Lamps::Add(yard, "light", lamp, Finish::Board);  // not lit by day
  Lamps::Add(yard, "alarm", range.alarm, Finish::RedBoard);

  const auto exterior = NewObject("RangeExterior", root);
  exterior->SetActive(false);
  AddValley(exterior);
  AddLandscape(exterior, Grounds::Lookout - Up * 22.0f, 430);  // its woods hide behind those of the valley
  return root;
}
