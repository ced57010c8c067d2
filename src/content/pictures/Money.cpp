/*
 * Offers two icon materials and a template of a spinning coin under fixed resource paths, each
 * with the function that makes it. The coin is three objects deep: the outermost keeps the place
 * on the popup and carries the effects, the middle one carries the clips, and the innermost turns
 * with rim and faces. Its faces load the coin icon by the path that Register sets up, so Register
 * has to run before a coin is built. The clips find the turning part by its name.
 */
#include "content/pictures/Money.h"

#include "content/Particles.h"
#include "content/pictures/Canvas.h"
#include "content/reliefs/Relief.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

namespace {

Shared<Texture> StrikeCoin() {
  constexpr int Side = 160;                      // it is large at a promotion
  constexpr Vector3 Worn{0.42f, 0.19f, 0.025f};  // sets the star off where the coin is small
  return Relief{.ground = Worn,
                .metal = Metals::Gold,
                .marks = {{Canvas::Star({0, -0.02f}, 0.66f), Enamels::None, 1.6f}},
                .bevel = 0.12f}
      .Strike(Side);
}

// Bundles with a band around each.
Shared<Texture> DrawNotes() {
  // Later shapes cover earlier ones here, so the order of the fills is also the order of depth:
  // the upper right bundle first, then the lower left one over it.
  constexpr Colour Paper{0.6f, 0.77f, 0.56f, 1}, Pale{0.73f, 0.86f, 0.67f, 1}, Print{0.16f, 0.36f, 0.22f, 1},
      Edge{0.1f, 0.22f, 0.14f, 1}, Band{0.93f, 0.87f, 0.7f, 1};
  // Thick points down from the note's lower edge. Note - Thick is therefore higher than the note,
  // 0.86 + 0.16 = 1.02, and moving it by Thick / 2 keeps its upper edge level with the note's.
  constexpr Vector2 Note{1.66f, 0.86f}, Thick{0, -0.16f};
  Canvas canvas(128);
  for (const Vector2& place : {Vector2(0.13f, 0.36f), Vector2(-0.13f, -0.16f)}) {
    canvas.Fill(Canvas::Rounded(Canvas::Box(place + Thick / 2.0f, Note - Thick), 0.03f), Edge);
    // Lines of paper on the dark front side, at 0.056, 0.112 and 0.16 below the note's lower edge,
    // so that it looks like a pile of sheets.
    for (const float sheet : {0.35f, 0.7f, 1.0f})
      canvas.Fill(Canvas::Box(place + Vector2(0, -Note.y / 2) + Thick * sheet, {Note.x, 0.022f}), Paper);
    canvas.Fill(Canvas::Box(place, Note), Paper);
    // The two boxes lie 0.07 and 0.11 within the edge on each side, which leaves a printed frame
    // 0.04 wide.
    canvas.Fill(Canvas::Without(Canvas::Box(place, Note - 0.14f), Canvas::Box(place, Note - 0.22f)), Print);
    canvas.Fill(Canvas::Oval(place, {0.3f, 0.27f}), Print);
    canvas.Fill(Canvas::Oval(place, {0.23f, 0.2f}), Pale);
    canvas.Fill(Canvas::Star(place, 0.17f), Print);
    for (const float side : {-1.0f, 1.0f})
      canvas.Fill(Canvas::Disc(place + Vector2(side * 0.54f, 0), 0.085f), Print);
    // Filled last so that it covers the print, and as high as note and front side together, since
    // the band goes round the whole bundle.
    canvas.Fill(Canvas::Box(place + Vector2(-0.36f, Thick.y / 2), {0.1f, Note.y - Thick.y}), Band);
  }
  // Light from the upper left: the factor is 1.24 at (-1, 1) and 0.76 at (1, -1).
  canvas.Shade([](Vector2 point) { return 1 + 0.16f * (point.y - point.x * 0.5f); });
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

// Slower than the flash but longer alive, and with gravity.
constexpr ParticleSettings Firework{.playsByItself = false,
                                    .burst = 70,
                                    .lifetime = 1.3f,
                                    .speed = 0.45f,
                                    .spread = 90,
                                    .gravity = 0.25f,
                                    .size = 0.045f,
                                    .sizeAtEnd = 0.01f};

// Hangs the effect from the coin's outermost object, which no clip moves, so that the burst
// neither turns nor rises with the coin.
void AddEffect(std::string_view name, const Ref<SceneObject>& coin, Vector3 place,
               const ParticleSettings& settings, Colour colour) {
  const auto effect = NewObject(name, coin);
  effect->SetLocalPosition(place);
  effect->SetLocalAngles({0, 180, 0});  // towards the player
  Particles::Add(effect, Particles::InColour(settings, colour));
}

// The path must match the name that BuildCoin gives the turning object. The last key is a full
// turn after the first, so the loop closes without a jump.
Shared<Clip> SpinClip() {
  return Shared<Clip>::Make(
      Clip{.name = "Spin",
           .length = 1.6f,
           .loops = true,
           .parts = {{.path = "Coin", .angles = {{0, {0, 0, 0}}, {1.6f, {0, 360, 0}}}}}});
}

// The part without a path moves the animated object itself: down by 0.1 in the first quarter of a
// second, then up to 1.2 at one second. Meanwhile the coin makes four turns in 1.2 seconds, more
// than five times as fast as in the spin.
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

  // The exit's positions start from zero, so they need an object of their own below the one that
  // is set to CoinPlace.
  const auto parent = NewObject("CoinParent", coin);
  const auto turning = NewObject("Coin", parent);
  constexpr float Thick = CoinSize * 0.1f;
  const auto rim = NewObject("Rim", turning);
  // Lays the cylinder's axis along z, so that its flat ends lie behind the two faces.
  rim->SetLocalAngles({-90, 0, 0});
  rim->SetLocalScale({CoinSize * 0.96f, Thick, CoinSize * 0.96f});
  const auto edge = rim->Add<MeshRenderer>();
  edge->mesh = Mesh::Cylinder();
  // A material made for this coin alone, so that the colour set on it reaches nothing else.
  edge->SetSharedMaterial(Shared<Material>::Make("Unlit"));
  edge->SharedMaterial()->colour = {0.55f, 0.37f, 0.1f, 1};
  for (const float side : {-1.0f, 1.0f}) {
    const auto face = NewObject("Face", turning);
    // The faces lie at 0.018 + 0.001 = 0.019 before and behind the middle. Without the small gap
    // they would share a plane with the rim's ends and flicker.
    face->SetLocalPosition({0, 0, side * (Thick / 2 + 0.001f)});
    // The far face is turned round, so that both look outwards and the coin shows its star from
    // either side.
    face->SetLocalAngles({0, side < 0 ? 0.0f : 180.0f, 0});
    face->SetLocalScale(Vector3(CoinSize));
    const auto picture = face->Add<MeshRenderer>();
    picture->mesh = Mesh::Quad();
    picture->SetSharedMaterial(Resources::Load<Material>("Icons/Currency/Coins"));
  }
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
    return Shared<Material>::Make("Sprite", StrikeCoin());
  });
  Resources::Register<Material>("Icons/Currency/Notes", [](const std::string&) {
    return Shared<Material>::Make("Sprite", DrawNotes());
  });
  Resources::RegisterTemplate("Icons/Coin/BrassCoin", BuildCoin);
}
