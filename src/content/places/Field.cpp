/*
 * Builds the range from two functions of a place on the ground, one for its height and one for its
 * colour, which are sampled into a mesh. Tufts and targets ask the same height function, so they
 * stand on the ground wherever it is uneven. Everything is first gathered in one Joinery and
 * becomes objects in a single step, after the last shape was added. Landscape, sky, sun and camera
 * are put around that.
 */
#include "content/places/Field.h"

#include "content/places/Daylight.h"
#include "content/places/Joinery.h"
#include "content/places/Stage.h"
#include "content/places/Terrain.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"

using Terrain::Patches;

namespace {

// Farther targets are larger, but still look smaller: 0.62 at 10 metres is 0.062 per metre of
// distance, 1.6 at 100 only 0.016.
constexpr struct {
  float distance;
  int count;
  float apart, size;
} Rows[] = {{10, 2, 4.6f, 0.62f}, {25, 4, 3.0f, 0.85f}, {50, 5, 3.4f, 1.1f}, {100, 5, 4.2f, 1.6f}};

// Banks on both sides and at the end stop the shots.
float GroundAt(float x, float z) {
  // The side banks begin 13 metres from the middle and move outwards with distance: at z = 50 they
  // start at 14 and are at full height at 19.
  const float beside =
      SmoothStep(0, 1, (std::abs(x) - 13 - 0.02f * z) / 5) * (3.4f + 0.5f * std::sin(z * 0.13f));
  const float behind = SmoothStep(0, 1, (z - 104) / 7) * 6.5f;
  const float rough = 0.5f * (Patches(x, z, 0.12f, 0.12f) - 0.5f);
  // Past z = 105 the inner step adds a whole 1, so rough ground begins 3 metres from the middle
  // there, instead of 9.
  const float overgrown = SmoothStep(0, 1, (std::abs(x) - 9) / 6 + SmoothStep(0, 1, (z - 101) / 4));
  // The higher bank wins. Their sum would pile up a hill in the corners where they meet.
  return std::max(beside, behind) + rough * (2.2f * overgrown + 0.12f);
}

// Green, dry or trodden down to the sand.
Colour TintAt(float x, float z) {
  const float patch = Patches(x, z, 0.16f, 0.07f);
  // Trodden fully up to 0.7 metres from the middle and gone at 1.6, with gaps where the patches
  // are low.
  const float path = SmoothStep(1, 0, (std::abs(x) - 0.7f) / 0.9f) * SmoothStep(0, 1, (patch - 0.30f) * 6);
  const float stand = SmoothStep(1, 0, (z - 2.6f) / 1.6f);
  // The bare part of the end bank, behind the farthest targets. It fades out between heights of
  // 4.8 and 5.9, and from 12 to 15 metres to the sides.
  const float hit = SmoothStep(0, 1, (z - 103) / 4) * SmoothStep(1, 0, (GroundAt(x, z) - 4.8f) / 1.1f) *
                    SmoothStep(1, 0, (std::abs(x) - 12) / 3);
  // The strongest cause counts alone, so bareness doesn't add up where several overlap.
  const float bare = std::max({path * 0.75f, stand, hit, SmoothStep(0, 1, (patch - 0.66f) * 8) * 0.5f});
  return Terrain::TintOf(patch, bare);
}

void AddGround(Mesh& mesh) {
  std::vector<float> across, away;
  for (float x = -46; x <= 46; x += std::abs(x) < 8 ? 1.6f : 1.15f) across.push_back(x);
  // Rows lie closer near the eye, where one sees the ground best, and from 98 on, where the end
  // bank needs them for its shape.
  for (float z = -2; z < 126; z += z < 20 ? 1.2f : z < 98 ? 2.6f : 1.0f) away.push_back(z);
  Terrain::Add(mesh, across, away, GroundAt, TintAt);
}

void AddTufts(Mesh& mesh, int count) {
  Dice dice(5);
  for (int i = 0; i < count; ++i) {
    // The power crowds tufts towards the stand: a throw of 0.5 gives z = 14, though they reach to
    // almost 38. They spread wider with distance, up to 9.2 metres to each side at z = 10.
    const float z = 3.6f + 34 * std::pow(dice.Next(), 1.7f), x = (dice.Next() * 2 - 1) * (3 + z * 0.62f);
    const bool isOnPath = std::abs(x) < 1.3f;
    // The second throw is made only on the path. Any throw more or less shifts all the tufts that
    // follow.
    if (isOnPath && dice.Next() < 0.85f) continue;
    const float tall = (0.07f + 0.13f * dice.Next()) * (std::abs(x) > 10 ? 2.2f : 1), ground = GroundAt(x, z);
    Terrain::AddTuft(mesh, dice, {x, ground, z}, tall);
  }
}

void AddStand(Joinery& setting) {
  using enum Finish;
  for (const float x : {-1.36f, 1.36f}) {
    setting.Box(Post, {x, 1.4f, 1.75f}, {0.15f, 3, 0.15f}, 0, 0.008f);
    // The braces lean inwards at the top, from the posts to the beam.
    setting.Box(Timber, {x * 0.84f, 2.12f, 1.75f}, {0.08f, 0.62f, 0.08f}, x > 0 ? 45.0f : -45.0f, 0.005f);
  }
  setting.Box(Timber, {0, 2.40f, 1.75f}, {6, 0.17f, 0.16f}, 0, 0.008f);
  for (int i = -7; i <= 7; ++i)
    setting.Box(Timber, {0.42f * static_cast<float>(i), 2.54f, 1.2f}, {0.06f, 0.12f, 1.9f});
  for (int i = 0; i < 5; ++i) {
    // Planks 0.155 deep at steps of 0.165 leave gaps of a centimetre.
    setting.Box(Timber, {0, 0.98f, 0.92f + 0.165f * static_cast<float>(i)}, {4.2f, 0.045f, 0.155f}, 0,
                0.005f);
  }
}

void AddTargets(Joinery& setting) {
  using enum Finish;
  for (const auto& row : Rows) {
    for (int i = 0; i < row.count; ++i) {
      // Centres the row: four targets 3 metres apart stand at -4.5, -1.5, 1.5 and 4.5.
      const float x = (static_cast<float>(i) - static_cast<float>(row.count - 1) / 2) * row.apart;
      // The sheet is 1.2 times as high as wide, so its lower edge hangs 0.55 metres plus 0.15 of
      // its size above the ground. The posts stand just outside its edges.
      const float ground = GroundAt(x, row.distance), middle = ground + 0.55f + row.size * 0.75f,
                  half = row.size * 0.56f;
      const float top = middle + row.size * 0.65f;
      for (const float side : {-half, half}) {
        setting.Box(Timber, {x + side, (ground + top) / 2, row.distance + 0.03f},
                    {0.055f, top - ground, 0.05f});
      }
      setting.Box(Timber, {x, middle - row.size * 0.62f, row.distance + 0.03f}, {half * 2, 0.055f, 0.04f});
      setting.Target({x, middle, row.distance - 0.01f}, row.size);
    }
    const float x = -row.apart * static_cast<float>(row.count) / 2 - 0.5f - row.distance * 0.012f;
    // The number board grows with distance to stay readable, from 0.71 at 10 metres to 2.15 at
    // 100.
    const float scale = 0.55f + row.distance * 0.016f;
    setting.Box(Timber, {x, scale * 0.5f, row.distance}, {0.07f, scale, 0.05f});
    setting.Box(Board, {x, scale * 1.15f, row.distance - 0.02f}, {scale * 1.15f, scale * 0.7f, 0.03f});
    setting.Text(Ink, std::to_string(Truncate(row.distance)), {x, scale * 1.15f, row.distance - 0.045f},
                 scale * 0.42f);
  }
  for (int i = 0; i < 4; ++i) {  // steel plates on a rack
    const float x = 4.3f + 0.48f * static_cast<float>(i);
    setting.Disc(i % 2 ? Board : RedBoard, {x, 1.05f, 17}, 0.15f);
    setting.Box(Iron, {x, 0.82f, 17.02f}, {0.03f, 0.3f, 0.02f});
  }
  setting.Box(Iron, {5.02f, 0.7f, 17.02f}, {2.1f, 0.06f, 0.06f});
  for (const float x : {4.1f, 5.95f}) setting.Box(Iron, {x, 0.35f, 17.05f}, {0.05f, 0.75f, 0.05f});
}

}  // namespace

Ref<SceneObject> Field::Build(Ref<SceneObject> parent) {
  const auto place = NewObject("Field", parent);
  Joinery setting;
  AddStand(setting);
  AddTargets(setting);
  // The planks end at 0.98 + 0.0225 = 1.0025, so the box stands right on top of them.
  setting.Ammunition({-0.62f, 1.003f, 1.30f});
  AddGround(setting.Of(Finish::Turf));
  AddTufts(setting.Of(Finish::Grass), 5000);
  // Has to follow everything that adds to the setting, because it turns the meshes themselves.
  setting.Show(place);
  Daylight::AddLandscape(place, 260);
  Daylight::AddSky(place);
  Daylight::AddSun(place, "Sun", {0, 0, 10})->shadowReach = 15;

  const auto camera = Stage::AddMainCamera(place, {0, 1.62f, 0}, {0, -0.017f, 1});
  camera->fieldOfView = 50;
  camera->nearPlane = 0.1f;
  // Has to lie beyond the landscape at 260, or that would be cut away.
  camera->farPlane = 400;
  return place;
}
