#include "content/ranges/Scenery.h"

#include "content/ranges/AlleyRange.h"
#include "content/ranges/Furniture.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Lamps.h"
#include "content/ranges/Outdoors.h"
#include "content/ranges/Surroundings.h"
#include "content/ranges/Things.h"
#include "content/ranges/Valley.h"
#include "content/ranges/YardMarks.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "range/TorchSwapper.h"
#include "state/RangePack.h"

using namespace Outdoors;

namespace {

float ShadeBeside(const Ground& ground, float x, float z) {
  return 1 - 0.5f * std::exp(-ground.NearestTo(x, z) / 0.45f);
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

// The colours of pavement at the corners of its squares, and what is seen between them.
class Stains {
 public:
  static constexpr float Square = 0.75f;

  Stains(const Ground& ground, const std::vector<float>& across, const std::vector<float>& away)
      : left_(across.front()), columns_(across.size()) {
    for (const float z : away) {
      for (const float x : across) {
        const float stains = 0.5f + 0.62f * Terrain::Patches(x, z, 0.3f, 0.2f);
        shades_.push_back(ShadeBeside(ground, x, z) * stains);
      }
    }
  }

  Colour At(float x, float z) const {
    const float right = (x - left_) / Square, up = (z - Start) / Square;
    const auto last = static_cast<float>(columns_ - 2),
               top = static_cast<float>(shades_.size() / columns_ - 2);
    const float column = std::clamp(std::floor(right), 0.0f, last),
                row = std::clamp(std::floor(up), 0.0f, top);
    const auto at = static_cast<size_t>(row) * columns_ + static_cast<size_t>(column);
    const float low = Lerp(shades_[at], shades_[at + 1], right - column),
                high = Lerp(shades_[at + columns_], shades_[at + columns_ + 1], right - column);
    return Times({}, Lerp(low, high, up - row));
  }

 private:
  float left_;
  size_t columns_;
  std::vector<float> shades_;
};

Terrain::TintAt AddPavement(Joinery& setting, const Ground& ground, Finish finish, float half) {
  const std::vector<float> across = Lines(-half, half, Stains::Square),
                           away = Lines(Start, End, Stains::Square);
  const Terrain::TintAt tint = [stains = Stains(ground, across, away)](float x, float z) {
    return stains.At(x, z);
  };
  Terrain::Add(
      setting.Of(finish), across, away, [](float, float) { return Kerb; }, tint);
  return tint;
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
    away.push_back(End);
    Terrain::Add(mesh, across, away, heightAt, tint);
  }
  std::vector<float> across = Lines(-33, 33, 1.1f), away = Lines(End - 0.3f, 60, 1);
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

void AddYard(const Ref<SceneObject>& place, int pack) {
  const Grounds::Range& range = Grounds::Of(pack);
  const float paved = pack == RangePack::Allied ? 3.4f : Wide;
  const Terrain::HeightAt heightAt = pack == RangePack::Allied ? FieldsAt : YardAt;
  Joinery things(100);
  Things::Draw(things, range.ground);
  for (const Vector2& post : range.posts) {
    things.Ammunition(Vector3(post.x, 0, post.y) + Furniture::AmmunitionAt, 0);
  }
  things.Show(place);
  Joinery earth;
  if (pack == RangePack::Allied) {
    AddPavement(earth, range.ground, Finish::Cobbles, paved);
  } else {
    const auto marks = NewObject("Marks", place)->Add<YardMarks>();
    marks->height = Kerb;
    marks->tintOfGround = AddPavement(earth, range.ground, Finish::Concrete, paved);
    marks->PaintFor(Zero);
  }
  AddTurf(earth, range.ground, heightAt, paved);
  AddGroundCollider(place, earth.Of(Finish::Turf));
  AddTufts(earth, range.ground, heightAt, paved, 700);
  ShowFlat(earth, place);
  Things::AddLitRooms(place, range.ground);
  Things::AddFlags(place, range.ground);
  Things::AddColliders(place, range.ground);
  AddTrees(place, heightAt, Zero, {-75, 0, -8}, {75, 0, 105}, 150,
           [&](float x, float z) { return heightAt(x, z) > 1 && (std::abs(x) > 29 || z > 57); });

  const auto floor = NewObject("Floor", place);
  floor->Retag("Impact_Concrete");
  floor->SetLocalPosition({0, -0.5f, (Start + End) / 2});
  floor->Add<BoxCollider>()->SetSize({2 * paved, 1, End - Start});
}

// ---- Lamps and light

void AddLight(const Ref<SceneObject>& root) {
  const auto sun = Daylight::AddSun(root, "Directional light", {0, 0, 22});
  sun->shadowReach = 30;
  sun->shadowPixels = 1280;
  sun->object->Add<TorchSwapper>()->directionLight = true;
  Daylight::AddSky(root)->object->Retag("Exclude_NightMode");
  Lamps::AddNight(root, {0.03f, 0.045f, 0.08f, 1}, {0.14f, 0.18f, 0.28f, 1}, 1.35f);
}

}  // namespace

Ref<SceneObject> Scenery::Build(int pack) {
  if (pack == RangePack::Alley) return AlleyRange::Build();
  const auto root = NewObject();
  AddLight(root);
  const auto yard = NewObject("Yard", root);
  AddYard(yard, pack);
  AddLandscape(yard, {0, 1, 25}, 118);
  const auto air = NewObject("Air", root);
  air->Add<Wind>()->way = Breeze::Way;
  air->Add<Breeze>();
  const Grounds::Range& range = Grounds::Of(pack);
  for (const Vector3& lamp : range.lamps) Lamps::Add(yard, "light", lamp, Finish::Board);  // not lit by day
  Lamps::Add(yard, "alarm", range.alarm, Finish::RedBoard);

  const auto exterior = NewObject("RangeExterior", root);
  exterior->SetActive(false);
  Valley::AddTo(exterior);
  const bool isDefault = pack == RangePack::Default;
  const auto sign = NewObject("Sign", isDefault ? NewObject("Mesh_DefaultRange", root) : exterior);
  Valley::AddSign(sign);
  if (isDefault) sign->SetActive(false);
  AddLandscape(exterior, Grounds::Lookout - Up * 22.0f, 430);  // its woods hide behind those of the valley
  return root;
}
