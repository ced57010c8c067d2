#include "content/targets/Breakables.h"

#include <cmath>

#include "content/Particles.h"
#include "content/modelling/DetailPictures.h"
#include "content/pictures/Canvas.h"
#include "content/targets/Lathe.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/DestructableHandler.h"

namespace {

using Lathe::Ring;

constexpr Colour Leaf{0.25f, 0.45f, 0.15f}, Stalk{0.35f, 0.25f, 0.13f};

struct Kind {
  const char* path;
  DestructibleType type;
  int health;
  std::vector<Ring> rings;
  Lathe::Surface surface;
  Colour outside, inside;  // of its pieces
  Vector3 piece;           // metres
  const char* sound;
};

// ---- What they look like

Colour AppleColour(float turn, float height) {
  if (height > 11.5f) return Stalk;
  const float ripe = 0.5f + 0.5f * std::sin(turn * 6.3f + height * 0.2f);
  return Lerp(Colour{0.8f, 0.62f, 0.15f}, Colour{0.78f, 0.08f, 0.07f}, Clamp01(ripe + 0.35f));
}

Colour PumpkinColour(float, float height) { return height > 24 ? Leaf : Colour{0.93f, 0.45f, 0.08f}; }

Colour MelonColour(float turn, float height) {
  const float wave = std::sin(turn * 6.2832f * 7 + 0.6f * std::sin(height * 0.7f));
  return Lerp(Colour{0.16f, 0.36f, 0.13f}, Colour{0.52f, 0.68f, 0.34f}, Clamp01(wave * 2));
}

Colour PineappleColour(float turn, float height) {
  if (height > 23) return Leaf;
  const bool isDark = std::abs(std::sin((turn * 8 + height / 5) * 3.1416f)) < 0.3f ||
                      std::abs(std::sin((turn * 8 - height / 5) * 3.1416f)) < 0.3f;
  return isDark ? Colour{0.42f, 0.27f, 0.08f} : Colour{0.85f, 0.6f, 0.15f};
}

Colour BottleColour(float, float height) {
  if (height > 30) return {0.85f, 0.75f, 0.3f};
  return height > 6 && height < 15 ? Colour{0.9f, 0.86f, 0.7f} : Colour{0.36f, 0.18f, 0.05f};
}

Colour BarrelColour(float, float height) {
  return height > 38 && height < 52 ? Colour{0.92f, 0.78f, 0.15f} : Colour{0.7f, 0.12f, 0.08f};
}

// Ten ribs.
float PumpkinSwell(float turn, float height) {
  return height > 24 ? 1 : 1 - 0.13f * std::pow(std::abs(std::cos(turn * 31.416f)), 5.0f);
}

// Its leaves are pointed.
float PineappleSwell(float turn, float height) {
  return height < 24 ? 1 : 0.55f + 0.45f * std::abs(std::cos(turn * 21.99f + height * 0.5f));
}

const std::vector<Kind>& Kinds() {
  using enum DestructibleType;
  constexpr Colour Glass{0.4f, 0.2f, 0.06f}, Wood{0.72f, 0.54f, 0.33f};
  static const std::vector<Kind> kinds = {
      {"RangeTargets/Destruction/Destructible_Apple_Prefab",
       Apple,
       10,
       {{1, 0},
        {0, 2.5f},
        {1.5f, 4.6f},
        {5, 6.3f},
        {8.5f, 6},
        {10.8f, 4},
        {11.2f, 2},
        {10, 0.5f},
        {13.5f, 0.5f},
        {13.5f, 0}},
       {AppleColour},
       {0.78f, 0.1f, 0.08f},
       {0.95f, 0.9f, 0.7f},
       {0.06f, 0.05f, 0.05f},
       "Fruit"},
      {"RangeTargets/Destruction/Destructible_Pumpkin_Prefab",
       Pumpkin,
       40,
       {{1, 0}, {0, 7}, {3, 13.5f}, {11, 17}, {19, 14.5f}, {23, 8}, {23, 2.5f}, {29, 1.8f}, {29, 0}},
       {PumpkinColour, PumpkinSwell},
       {0.93f, 0.45f, 0.08f},
       {0.98f, 0.72f, 0.25f},
       {0.14f, 0.12f, 0.12f},
       "Fruit"},
      {"RangeTargets/Destruction/Destructible_Watermelon_Prefab",
       Watermelon,
       40,
       {{0, 0},
        {0.8f, 4.5f},
        {3.5f, 8.6f},
        {9, 12},
        {16, 13.3f},
        {23, 12},
        {28.5f, 8.6f},
        {31.2f, 4.5f},
        {32, 0}},
       {MelonColour},
       {0.2f, 0.42f, 0.16f},
       {0.85f, 0.14f, 0.14f},
       {0.13f, 0.11f, 0.12f},
       "Fruit"},
      {"RangeTargets/Destruction/Destructible_Pineapple_Prefab",
       Pineapple,
       25,
       {{0, 0},
        {0.5f, 5},
        {4, 7.8f},
        {11, 8.8f},
        {18, 8},
        {22, 5.5f},
        {23.5f, 3},
        {28, 7.5f},
        {34, 5.5f},
        {42, 0}},
       {PineappleColour, PineappleSwell},
       {0.8f, 0.55f, 0.15f},
       {0.97f, 0.85f, 0.35f},
       {0.09f, 0.08f, 0.08f},
       "Fruit"},
      {"RangeTargets/Destruction/Destructible_BeerBottle_Prefab",
       BeerBottle,
       5,
       {{0, 0},
        {0, 4},
        {1, 4.4f},
        {17, 4.4f},
        {21, 3.4f},
        {24, 1.8f},
        {30, 1.6f},
        {30.5f, 2},
        {32, 2},
        {32, 0}},
       {BottleColour},
       Glass,
       Glass,
       {0.05f, 0.07f, 0.01f},
       "Glass"},
      {"Destructables/Destruction/Destructable_Box",
       Box,
       80,
       {},
       {},
       Wood,
       Wood,
       {0.4f, 0.09f, 0.03f},
       "Wood"},
      {"Destructables/Destruction/Destructable_Barrel",
       Barrel,
       150,
       {{0, 0},
        {0, 28},
        {2, 29},
        {29, 29},
        {30.5f, 30.5f},
        {32, 29},
        {38, 29},
        {52, 29},
        {58, 29},
        {59.5f, 30.5f},
        {61, 29},
        {86, 29},
        {88, 28},
        {88, 26},
        {86, 25},
        {86, 0}},
       {BarrelColour},
       {0.7f, 0.12f, 0.08f},
       {0.3f, 0.3f, 0.3f},
       {0.3f, 0.35f, 0.02f},
       "Steel"},
  };
  return kinds;
}

// ---- Built

const Shared<Material>& PlainPaint() {
  static const auto paint = Shared<Material>::Make("Lit");
  return paint;
}

// Boards in a frame.
const Shared<Material>& CratePaint() {
  static const Shared<Material> paint = [] {
    constexpr Colour Board{0.66f, 0.5f, 0.31f}, Frame{0.5f, 0.36f, 0.21f}, Gap{0.2f, 0.13f, 0.07f};
    Canvas crate(128);
    crate.Fill(Canvas::Box({0, 0}, {3, 3}), Board);
    for (float y = -0.6f; y < 0.7f; y += 0.4f) crate.Fill(Canvas::Box({0, y}, {3, 0.03f}), Gap);
    const auto beam = [&](Vector2 from, Vector2 to) {
      crate.Fill(Canvas::Stroke(from, to, 0.34f), Gap);
      crate.Fill(Canvas::Stroke(from, to, 0.28f), Frame);
    };
    beam({-0.8f, -0.8f}, {0.8f, 0.8f});
    for (const float side : {-0.87f, 0.87f}) beam({side, -1.5f}, {side, 1.5f});
    for (const float end : {-0.87f, 0.87f}) beam({-1.5f, end}, {1.5f, end});
    crate.Shade([](Vector2 point) {
      return 0.75f + 0.5f * DetailPictures::Clouds(point.x / 2, point.y / 6, 6, 9, 4);
    });
    return Shared<Material>::Make("Lit", crate.ToTexture());
  }();
  return paint;
}

Shared<Mesh> Crate() {
  constexpr float Side = 0.48f;
  const auto mesh = Shared<Mesh>::Make(*Mesh::Box());
  for (Mesh::Vertex& vertex : mesh->vertices) vertex.position *= Side;
  return mesh;
}

void Show(const Ref<SceneObject>& thing, Shared<Mesh> mesh, const Shared<Material>& paint = PlainPaint()) {
  const auto renderer = thing->Add<MeshRenderer>();
  renderer->mesh = std::move(mesh);
  renderer->SetSharedMaterial(paint);
}

void AddBody(const Ref<SceneObject>& thing, Vector3 size, float mass) {
  thing->Add<BoxCollider>()->SetSize(size);
  thing->Add<RigidBody>()->mass = mass;
}

// Half of it is skin, the other half is what was inside.
Ref<SceneObject> BuildPiece(const Kind& kind) {
  constexpr float Mass = 0.2f;
  const auto mesh = Shared<Mesh>::Make(*Mesh::Sphere());
  for (Mesh::Vertex& vertex : mesh->vertices) {
    vertex.colour = vertex.position.z > 0 ? kind.outside : kind.inside;
    vertex.position *= kind.piece;
    if (vertex.position.z < 0) vertex.position.z *= 0.3f;
  }
  mesh->ComputeNormals();
  const auto piece = NewObject();
  piece->SetActive(false);  // until it is needed
  Show(piece, mesh);
  AddBody(piece, kind.piece * 0.8f, Mass);
  return piece;
}

bool IsFruit(const Kind& kind) { return kind.sound == std::string_view("Fruit"); }

Ref<SceneObject> BuildWhole(const Kind& kind) {
  static const auto bouncing = Shared<PhysicsMaterial>::Make(PhysicsMaterial{.bounciness = 0.5f});
  const auto thing = NewObject();
  thing->Retag(IsFruit(kind) ? "Fruit" : "Misc");
  const bool isCrate = kind.type == DestructibleType::Box;
  const auto mesh = isCrate ? Crate() : Lathe::Turn(kind.rings, kind.surface);
  Vector3 size = Zero;
  for (const Mesh::Vertex& vertex : mesh->vertices) size = glm::max(size, glm::abs(vertex.position) * 2.0f);
  Show(thing, mesh, isCrate ? CratePaint() : PlainPaint());
  AddBody(thing, size * Vector3(0.9f, 1, 0.9f), 1);
  const auto handler = thing->Add<DestructableHandler>();
  handler->destructableType = kind.type;
  handler->health = kind.health;
  handler->physicMaterial = bouncing;
  handler->hitSound = {Resources::Load<Sound>(fmt::format("Audio/Hits/{}", kind.sound))};
  handler->breakSound = handler->hitSound.front();
  handler->gibObject = {Resources::LoadTemplate(fmt::format("{}_Piece", kind.path))};
  handler->numberOfGibs = 7;
  handler->spawnDistance = size.x * 0.3f;
  return thing;
}

// ---- Splashes

struct Splash {
  const char* name;
  Colour colour;
  float size;
};

Ref<SceneObject> BuildSplash(const Splash& splash) {
  return Particles::Add(NewObject(), {.playsByItself = false,
                                      .duration = 0.1f,
                                      .burst = 45,
                                      .lifetime = 0.7f,
                                      .speed = 3.2f,
                                      .spread = 180,
                                      .gravity = 9,
                                      .size = splash.size,
                                      .sizeAtEnd = splash.size / 2,
                                      .colour = splash.colour,
                                      .colourAtEnd = splash.colour})
      ->object;
}

}  // namespace

void Breakables::Register() {
  for (const Kind& kind : Kinds()) {
    Resources::RegisterTemplate(fmt::format("{}_Piece", kind.path),
                                [&kind](const std::string&) { return BuildPiece(kind); });
    Resources::RegisterTemplate(kind.path, [&kind](const std::string&) { return BuildWhole(kind); });
  }
  constexpr Splash Splashes[] = {{"PS_target_apple", {0.95f, 0.92f, 0.7f, 1}, 0.035f},
                                 {"PS_target_pineapple", {0.98f, 0.85f, 0.3f, 1}, 0.045f},
                                 {"PS_target_pumkin", {0.98f, 0.55f, 0.12f, 1}, 0.06f},
                                 {"PS_target_watermellon", {0.88f, 0.12f, 0.12f, 1}, 0.06f},
                                 {"impact_glass_object", {0.6f, 0.4f, 0.18f, 1}, 0.025f}};
  for (const Splash& splash : Splashes) {
    Resources::RegisterTemplate(fmt::format("particles/{}", splash.name),
                                [splash](const std::string&) { return BuildSplash(splash); });
  }
}
