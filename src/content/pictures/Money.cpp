#include "content/pictures/Money.h"

#include "content/Particles.h"
#include "content/pictures/Canvas.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

namespace {

constexpr Colour Brass{0.93f, 0.7f, 0.28f, 1}, DarkBrass{0.62f, 0.42f, 0.14f, 1};
constexpr Colour Paper{0.62f, 0.78f, 0.58f, 1}, Print{0.2f, 0.38f, 0.24f, 1};

Shared<Texture> DrawCoin(const Canvas::Shape& blank) {
  Canvas canvas(128);
  canvas.Fill(blank, Brass);
  canvas.Fill(Canvas::Disc({0, 0}, 0.8f), DarkBrass);
  canvas.Fill(Canvas::Disc({0, 0}, 0.72f), Brass);
  canvas.Fill(Canvas::Star({0, 0}, 0.58f), DarkBrass);
  return canvas.ToTexture();
}

Shared<Texture> DrawNotes() {
  Canvas canvas(128);
  for (const Vector2& place : {Vector2(0.1f, 0.22f), Vector2(-0.1f, -0.18f)}) {
    const Canvas::Shape note = Canvas::Box(place, {1.75f, 1});
    canvas.Fill(note, Print);
    canvas.Fill(note, Paper, 0.07f);
    canvas.Fill(note, Print, 0.16f);
    canvas.Fill(note, Paper, 0.2f);
    canvas.Fill(Canvas::Disc(place, 0.24f), Print);
  }
  return canvas.ToTexture();
}

// At the upper edge of the popup that tells of the promotion.
constexpr Vector3 CoinPlace{500, 0.66f, -4};
constexpr float CoinSize = 0.36f;

constexpr ParticleSettings Flash{.playsByItself = false,
                                 .burst = 80,
                                 .lifetime = 0.9f,
                                 .speed = 0.9f,
                                 .spread = 90,
                                 .size = 0.06f,
                                 .sizeAtEnd = 0.01f,
                                 .colour = {1, 0.9f, 0.55f, 1},
                                 .colourAtEnd = {1, 0.6f, 0.1f, 0}};

constexpr ParticleSettings Firework{.playsByItself = false,
                                    .burst = 70,
                                    .lifetime = 1.3f,
                                    .speed = 0.45f,
                                    .spread = 90,
                                    .gravity = 0.25f,
                                    .size = 0.045f,
                                    .sizeAtEnd = 0.01f};

void AddEffect(std::string_view name, const Ref<SceneObject>& coin, Vector3 place,
               const ParticleSettings& settings, Colour colour) {
  const auto effect = NewObject(name, coin);
  effect->SetLocalPosition(place);
  effect->SetLocalAngles({0, 180, 0});  // towards the player
  Particles::Add(effect, Particles::InColour(settings, colour));
}

Shared<Clip> SpinClip() {
  return Shared<Clip>::Make(
      Clip{.name = "Spin",
           .length = 1.6f,
           .loops = true,
           .parts = {{.path = "Coin", .angles = {{0, {0, 0, 0}}, {1.6f, {0, 360, 0}}}}}});
}

Shared<Clip> ExitClip() {
  return Shared<Clip>::Make(
      Clip{.name = "Exit",
           .length = 1.2f,
           .parts = {{.positions = {{0, Zero}, {0.25f, {0, -0.1f, 0}}, {1, {0, 1.2f, 0}}}},
                     {.path = "Coin", .angles = {{0, {0, 0, 0}}, {1.2f, {0, 1440, 0}}}}}});
}

Ref<SceneObject> BuildCoin(const std::string&) {
  const auto coin = NewObject();
  coin->SetPosition(CoinPlace);

  const auto parent = NewObject("CoinParent", coin);
  const auto turning = NewObject("Coin", parent);
  const auto disc = NewObject("Disc", turning);
  disc->SetLocalAngles({-90, 0, 0});
  disc->SetLocalScale({CoinSize, CoinSize * 0.1f, CoinSize});
  const auto renderer = disc->Add<MeshRenderer>();
  renderer->mesh = Mesh::Cylinder();
  const auto face = DrawCoin([](Vector2) { return 1.0f; });
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit", face));
  const auto animation = parent->Add<Animation>();
  animation->Add(SpinClip());
  animation->Add(ExitClip());
  animation->playsByItself = true;

  AddEffect("PS_LevelUp", coin, Zero, Flash, {1, 0.85f, 0.4f, 1});
  AddEffect("PS_Fireworks", coin, {-1.1f, -0.35f, 0}, Firework, {1, 0.5f, 0.3f, 1});
  AddEffect("PS_Fireworks2", coin, {1.1f, -0.2f, 0}, Firework, {0.5f, 0.8f, 1, 1});
  AddEffect("PS_Fireworks3", coin, {0.45f, 0.1f, 0}, Firework, {0.7f, 1, 0.5f, 1});
  return coin;
}

}  // namespace

void Money::Register() {
  Resources::Register<Material>("Icons/Currency/Coins", [](const std::string&) {
    return Shared<Material>::Make("Sprite", DrawCoin(Canvas::Disc({0, 0}, 0.97f)));
  });
  Resources::Register<Material>("Icons/Currency/Notes", [](const std::string&) {
    return Shared<Material>::Make("Sprite", DrawNotes());
  });
  Resources::RegisterTemplate("Icons/Coin/BrassCoin", BuildCoin);
}
