#include "content/places/Field.h"

#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"
#include "content/modelling/MirrorBall.h"
#include "content/places/Dice.h"
#include "content/places/Landscape.h"
#include "content/places/Setting.h"
#include "content/places/Stage.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

using DetailPictures::Clouds;

namespace {

const Vector3 Sunwards = glm::normalize(Vector3(-0.5f, 0.62f, -0.42f));
constexpr float Horizon = 0.145f;

constexpr struct {
  float distance;
  int count;
  float apart, size;
} Rows[] = {{10, 2, 4.6f, 0.62f}, {25, 4, 3.0f, 0.85f}, {50, 5, 3.4f, 1.1f}, {100, 5, 4.2f, 1.6f}};

// Noise over the ground, which repeats far outside of it.
float Patches(float x, float z, float perMetre, float perMetreAway) {
  constexpr int Spots = 128;
  return Clouds((x * perMetre + 9) / Spots, (z * perMetreAway + 9) / Spots, Spots, Spots, 4);
}

// Banks on both sides and at the end stop the shots.
float GroundAt(float x, float z) {
  const float beside =
      SmoothStep(0, 1, (std::abs(x) - 13 - 0.02f * z) / 5) * (3.4f + 0.5f * std::sin(z * 0.13f));
  const float behind = SmoothStep(0, 1, (z - 104) / 7) * 6.5f;
  const float rough = 0.5f * (Patches(x, z, 0.12f, 0.12f) - 0.5f);
  const float overgrown = SmoothStep(0, 1, (std::abs(x) - 9) / 6 + SmoothStep(0, 1, (z - 101) / 4));
  return std::max(beside, behind) + rough * (2.2f * overgrown + 0.12f);
}

// Green, dry or trodden down to the sand.
Colour TintAt(float x, float z) {
  const float patch = Patches(x, z, 0.16f, 0.07f);
  const float path = SmoothStep(1, 0, (std::abs(x) - 0.7f) / 0.9f) * SmoothStep(0, 1, (patch - 0.30f) * 6);
  const float stand = SmoothStep(1, 0, (z - 2.6f) / 1.6f);
  const float hit = SmoothStep(0, 1, (z - 103) / 4) * SmoothStep(1, 0, (GroundAt(x, z) - 4.8f) / 1.1f) *
                    SmoothStep(1, 0, (std::abs(x) - 12) / 3);
  const float bare = std::max({path * 0.75f, stand, hit, SmoothStep(0, 1, (patch - 0.66f) * 8) * 0.5f});
  const Vector3 grass =
      Lerp(Vector3(1.25f, 1.05f, 0.8f), Vector3(0.72f, 0.92f, 0.75f), (patch - 0.3f) * 2.5f);
  const Vector3 tint = Lerp(grass, Vector3(3.6f, 1.75f, 2.7f), bare);
  return {tint.x, tint.y, tint.z, 1};
}

void AddGround(Mesh& mesh) {
  std::vector<float> across, away;
  for (float x = -46; x <= 46; x += std::abs(x) < 8 ? 1.6f : 1.15f) across.push_back(x);
  for (float z = -2; z < 126; z += z < 20 ? 1.2f : z < 98 ? 2.6f : 1.0f) away.push_back(z);
  for (const float z : away) {
    for (const float x : across) {
      const Vector3 normal(GroundAt(x - 0.3f, z) - GroundAt(x + 0.3f, z), 0.6f,
                           GroundAt(x, z - 0.3f) - GroundAt(x, z + 0.3f));
      mesh.vertices.push_back({{x, GroundAt(x, z), z}, glm::normalize(normal), {}, TintAt(x, z)});
    }
  }
  const auto row = static_cast<std::uint32_t>(across.size());
  for (std::uint32_t start = 0; start + row < mesh.vertices.size(); start += row) {
    for (std::uint32_t i = start; i + 1 < start + row; ++i) {
      mesh.triangles.insert(mesh.triangles.end(), {i, i + row, i + 1, i + 1, i + row, i + row + 1});
    }
  }
}

// Blades in fours, seen from both sides.
void AddTufts(Mesh& mesh, int count) {
  Dice dice(5);
  for (int i = 0; i < count; ++i) {
    const float z = 3.6f + 34 * std::pow(dice.Next(), 1.7f), x = (dice.Next() * 2 - 1) * (3 + z * 0.62f);
    const bool isOnPath = std::abs(x) < 1.3f;
    if (isOnPath && dice.Next() < 0.85f) continue;
    const float tall = (0.07f + 0.13f * dice.Next()) * (std::abs(x) > 10 ? 2.2f : 1), ground = GroundAt(x, z);
    const float shade = 0.75f + 0.5f * dice.Next(), dry = dice.Next() * 0.5f;
    const Colour low{0.42f * shade, 0.5f * shade, 0.4f * shade},
        high{(1.25f + dry) * shade, 1.25f * shade, 0.8f * shade};
    for (int blade = 0; blade < 4; ++blade) {
      const float angle = dice.Next() * glm::two_pi<float>(), lean = 0.25f + 0.5f * dice.Next();
      const Vector3 side = Vector3(std::cos(angle), 0, std::sin(angle)) * 0.011f;
      const float right = (dice.Next() - 0.5f) * 0.09f, away = (dice.Next() - 0.5f) * 0.09f;
      const Vector3 foot(x + right, ground - 0.01f, z + away);
      const Vector3 tip = foot + Vector3(std::sin(angle) * lean, 1, std::cos(angle) * lean) * tall;
      const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
      mesh.vertices.push_back({foot - side, Up, {}, low});
      mesh.vertices.push_back({tip, Up, {}, high});
      mesh.vertices.push_back({foot + side, Up, {}, low});
      mesh.triangles.insert(mesh.triangles.end(), {first, first + 1, first + 2, first, first + 2, first + 1});
    }
  }
}

void AddStand(Setting& setting) {
  using enum Finish;
  for (const float x : {-1.36f, 1.36f}) {
    setting.Box(Timber, {x, 1.4f, 1.75f}, {0.15f, 3, 0.15f}, 0, 0.008f);
    setting.Box(Timber, {x * 0.84f, 2.12f, 1.75f}, {0.08f, 0.62f, 0.08f}, x > 0 ? 45.0f : -45.0f, 0.005f);
  }
  setting.Box(Timber, {0, 2.40f, 1.75f}, {6, 0.17f, 0.16f}, 0, 0.008f);
  for (int i = -7; i <= 7; ++i)
    setting.Box(Timber, {0.42f * static_cast<float>(i), 2.54f, 1.2f}, {0.06f, 0.12f, 1.9f});
  for (int i = 0; i < 5; ++i) {
    setting.Box(Timber, {0, 0.98f, 0.92f + 0.165f * static_cast<float>(i)}, {4.2f, 0.045f, 0.155f}, 0,
                0.005f);
  }
}

void AddTargets(Setting& setting) {
  using enum Finish;
  for (const auto& row : Rows) {
    for (int i = 0; i < row.count; ++i) {
      const float x = (static_cast<float>(i) - static_cast<float>(row.count - 1) / 2) * row.apart;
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
    const float scale = 0.55f + row.distance * 0.016f;
    setting.Box(Timber, {x, scale * 0.5f, row.distance}, {0.07f, scale, 0.05f});
    setting.Box(Board, {x, scale * 1.15f, row.distance - 0.02f}, {scale * 1.15f, scale * 0.7f, 0.03f});
    setting.Number(Ink, Truncate(row.distance), {x, scale * 1.15f, row.distance - 0.045f}, scale * 0.42f);
  }
  for (int i = 0; i < 4; ++i) {  // steel plates on a rack
    const float x = 4.3f + 0.48f * static_cast<float>(i);
    setting.Disc(i % 2 ? Board : RedBoard, {x, 1.05f, 17}, 0.15f);
    setting.Box(Iron, {x, 0.82f, 17.02f}, {0.03f, 0.3f, 0.02f});
  }
  setting.Box(Iron, {5.02f, 0.7f, 17.02f}, {2.1f, 0.06f, 0.06f});
  for (const float x : {4.1f, 5.95f}) setting.Box(Iron, {x, 0.35f, 17.05f}, {0.05f, 0.75f, 0.05f});
}

// Far around everything, as a piece of a cylinder.
void AddLandscape(const Ref<SceneObject>& place) {
  constexpr int Pieces = 16;
  constexpr float Wide = 2.1f, Radius = 260, Bottom = -22, High = 190;  // radians and metres
  static const Shared<Texture> picture = Landscape::Paint(2048, 1024, Horizon);
  const auto mesh = Shared<Mesh>::Make();
  for (int i = 0; i <= Pieces; ++i) {
    const float part = static_cast<float>(i) / Pieces, angle = (part - 0.5f) * Wide;
    for (const float up : {0.0f, 1.0f}) {
      mesh->vertices.push_back({{std::sin(angle) * Radius, Bottom + up * High, std::cos(angle) * Radius},
                                -Forward,
                                {part, up},
                                {}});
    }
  }
  for (std::uint32_t i = 0; i < 2 * Pieces; i += 2) {
    mesh->triangles.insert(mesh->triangles.end(), {i, i + 1, i + 2, i + 2, i + 1, i + 3});
  }
  const auto renderer = NewObject("Landscape", place)->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit", picture));
}

Vector3 Surroundings(Vector3 way) {
  const Vector3 sky =
      Lerp(Vector3(1.5f, 1.65f, 1.8f), Vector3(0.42f, 0.72f, 1.25f), std::sqrt(std::max(0.0f, way.y)));
  const Vector3 woods(0.08f, 0.12f, 0.06f), grass(0.20f, 0.21f, 0.10f);
  const Vector3 light =
      Lerp(way.y > 0 ? sky : grass, woods, SmoothStep(1, 0, std::abs(way.y - 0.06f) / 0.12f));
  return light + Vector3(6, 5.5f, 4.6f) * SmoothStep(0, 1, (glm::dot(way, Sunwards) - 0.86f) / 0.1f);
}

void AddLight(const Ref<SceneObject>& place) {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Surroundings);
  const auto sky = Stage::AddSky(place, "Sky", surroundings);
  sky->above = Colour{0.62f, 0.82f, 1.15f, 1};
  sky->below = Colour{0.26f, 0.25f, 0.16f, 1};
  sky->haze = {0.60f, 0.76f, 0.90f, 1};
  sky->hazePerMetre = 0.0022f;
  sky->exposure = 0.72f;

  const auto sun = Stage::AddSun(place, "Sun", {0, 0, 10}, -Sunwards);
  sun->colour = {3.3f, 2.95f, 2.35f, 1};
  sun->castsShadow = true;
  sun->shadowReach = 15;
}

}  // namespace

Ref<SceneObject> Field::Build(Ref<SceneObject> parent) {
  const auto place = NewObject("Field", parent);
  Setting setting;
  AddStand(setting);
  AddTargets(setting);
  setting.Ammunition({-0.62f, 1.003f, 1.30f}, place);
  AddGround(setting.Of(Finish::Turf));
  AddTufts(setting.Of(Finish::Grass), 5000);
  setting.Show(place);
  AddLandscape(place);
  AddLight(place);

  const auto camera = Stage::AddMainCamera(place, {0, 1.62f, 0}, {0, -0.017f, 1});
  camera->fieldOfView = 50;
  camera->nearPlane = 0.1f;
  camera->farPlane = 400;
  return place;
}
