#include "content/ranges/Valley.h"

#include "content/modelling/Chunks.h"
#include "content/ranges/Furniture.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Outdoors.h"
#include "content/ranges/Things.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

using namespace Outdoors;

namespace {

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

// What grows there stands, so it doesn't look as flat from afar as the ground does: the farther away, the
// longer the grass of the picture that lies on it, until the valley begins to rise.
float LongerAt(float z) {
  constexpr float Twice = 7, Longest = 80;  // metres away
  const float away = std::max(0.0f, z - Grounds::Lookout.z), growing = std::min(away, Longest);
  return away - Twice * std::log(1 + growing / Twice) - (away - growing) / (1 + Longest / Twice);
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
      // Only its front: what else can be seen of it from the stand is too narrow to be drawn without gaps.
      setting.Add(Finish::Timber, *Mesh::Quad(), (foot + next) / 2.0f + Vector3(0, high, -0.08f),
                  {glm::length(way), 0.12f, 1}, LookRotation(way) * AroundAxis(Up, -90));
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

}  // namespace

void Valley::AddTo(const Ref<SceneObject>& place) {
  const Ground& ground = Grounds::Valley().ground;
  Joinery setting(100);
  Things::Draw(setting, ground);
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
  for (Mesh::Vertex& vertex : turf.vertices) vertex.texture.y = LongerAt(vertex.position.z);
  for (const auto& renderer : ShowFlat(earth, place)->GetAllBelow<MeshRenderer>())
    renderer->takesShadow = false;
  for (int metres = 100; metres < Farthest; metres += 50) AddBoard(setting, metres);
  Dice dice(9);
  for (int i = 0; i < 800; ++i) {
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
  Things::AddColliders(place, ground);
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

void Valley::AddSign(const Ref<SceneObject>& sign) {
  Joinery setting;
  AddBoard(setting, Farthest);
  setting.Show(sign);
}
