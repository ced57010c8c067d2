#include "content/pictures/Portraits.h"

#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"

namespace {

// Measured from the bottom left in parts of the picture's height, which is shown 0.8 wide.
struct Part {
  Vector2 centre, radius;
  Colour colour;
  float form = 2;
};
using Shapes = std::vector<Part>;
constexpr float Block = 8, Middle = 0.4f;

constexpr Colour Dark{0.1f, 0.09f, 0.09f}, Fair{0.93f, 0.76f, 0.64f}, Tanned{0.76f, 0.56f, 0.42f},
    Brown{0.5f, 0.34f, 0.24f}, Olive{0.36f, 0.38f, 0.22f}, DarkOlive{0.27f, 0.29f, 0.17f},
    Khaki{0.66f, 0.57f, 0.38f}, Blond{0.87f, 0.68f, 0.33f}, White{0.93f, 0.92f, 0.88f},
    Red{0.72f, 0.2f, 0.18f}, Orange{0.85f, 0.45f, 0.14f}, Grey{0.45f, 0.47f, 0.5f}, Card{0.72f, 0.6f, 0.42f},
    Purple{0.4f, 0.2f, 0.52f}, Rust{0.52f, 0.27f, 0.13f};

struct Portrait {
  std::string_view name;
  Colour backdrop, clothes, skin;
  Shapes behind;  // the head: long hair
  Shapes before;  // beards, glasses, hats
};

const std::vector<Portrait>& All() {
  static const std::vector<Portrait> portraits = {
      {"Marksman",
       {0.3f, 0.13f, 0.14f},
       Dark,
       Tanned,
       {},
       {{{Middle, 0.49f}, {0.1f, 0.035f}, {0.35f, 0.25f, 0.2f, 0.5f}},
        {{Middle, 0.46f}, {0.045f, 0.007f}, Dark},
        {{Middle, 0.72f}, {0.15f, 0.08f}, Red, 3},
        {{Middle, 0.645f}, {0.155f, 0.025f}, Dark, Block},
        {{Middle - 0.062f, 0.575f}, {0.055f, 0.035f}, Dark, 4},
        {{Middle + 0.062f, 0.575f}, {0.055f, 0.035f}, Dark, 4},
        {{Middle, 0.585f}, {0.12f, 0.008f}, Dark, Block}}},
      {"Shopgirl",
       {0.13f, 0.33f, 0.36f},
       {0.15f, 0.17f, 0.22f},
       Fair,
       {{{Middle, 0.52f}, {0.2f, 0.27f}, Blond, 3}},
       {{{Middle - 0.07f, 0.7f}, {0.11f, 0.07f}, Blond},
        {{Middle + 0.07f, 0.7f}, {0.11f, 0.07f}, Blond},
        {{Middle, 0.455f}, {0.035f, 0.014f}, Red}}},
      {"ShopgirlAllied",
       {0.3f, 0.31f, 0.2f},
       Olive,
       Fair,
       {{{Middle, 0.52f}, {0.2f, 0.27f}, Blond, 3}},
       {{{Middle - 0.07f, 0.69f}, {0.11f, 0.06f}, Blond},
        {{Middle + 0.07f, 0.69f}, {0.11f, 0.06f}, Blond},
        {{Middle, 0.455f}, {0.035f, 0.014f}, Red},
        {{Middle + 0.01f, 0.78f}, {0.17f, 0.065f}, DarkOlive, 1.4f},
        {{Middle + 0.08f, 0.78f}, {0.018f, 0.018f}, Blond}}},
      {"Mechanic",
       {0.16f, 0.2f, 0.27f},
       Orange,
       Brown,
       {},
       {{{Middle, 0.455f}, {0.05f, 0.008f}, Dark},
        {{Middle, 0.71f}, {0.15f, 0.09f}, Orange, 3},
        {{Middle + 0.08f, 0.665f}, {0.14f, 0.018f}, {0.6f, 0.3f, 0.1f}, 4},
        {{Middle - 0.2f, 0.16f}, {0.025f, 0.2f}, Grey, Block},
        {{Middle + 0.2f, 0.16f}, {0.025f, 0.2f}, Grey, Block}}},
      {"Trainingmaster",
       {0.2f, 0.27f, 0.19f},
       Khaki,
       Tanned,
       {},
       {{{Middle, 0.49f}, {0.07f, 0.018f}, Grey},
        {{Middle, 0.455f}, {0.04f, 0.007f}, Dark},
        {{Middle, 0.78f}, {0.13f, 0.1f}, Khaki, 4},
        {{Middle, 0.7f}, {0.27f, 0.03f}, {0.55f, 0.46f, 0.3f}},
        {{Middle, 0.725f}, {0.132f, 0.018f}, Dark, Block}}},
      {"Pilot",
       {0.4f, 0.6f, 0.76f},
       {0.36f, 0.23f, 0.14f},
       Fair,
       {},
       {{{Middle, 0.29f}, {0.13f, 0.05f}, White},
        {{Middle, 0.455f}, {0.05f, 0.012f}, White, Block},
        {{Middle, 0.69f}, {0.16f, 0.11f}, {0.42f, 0.28f, 0.17f}, 3},
        {{Middle - 0.15f, 0.55f}, {0.035f, 0.07f}, Dark, 4},
        {{Middle + 0.15f, 0.55f}, {0.035f, 0.07f}, Dark, 4},
        {{Middle - 0.062f, 0.57f}, {0.055f, 0.042f}, {0.2f, 0.3f, 0.25f}},
        {{Middle + 0.062f, 0.57f}, {0.055f, 0.042f}, {0.2f, 0.3f, 0.25f}},
        {{Middle, 0.59f}, {0.11f, 0.007f}, Blond, Block}}},
      {"AlliedGuy",
       {0.37f, 0.33f, 0.25f},
       Olive,
       Tanned,
       {},
       {{{Middle, 0.47f}, {0.1f, 0.05f}, {0.3f, 0.2f, 0.14f, 0.55f}},
        {{Middle + 0.07f, 0.45f}, {0.065f, 0.012f}, {0.35f, 0.2f, 0.12f}, Block},
        {{Middle + 0.135f, 0.45f}, {0.012f, 0.012f}, Orange},
        {{Middle, 0.7f}, {0.2f, 0.12f}, DarkOlive, 2.6f},
        {{Middle, 0.64f}, {0.215f, 0.02f}, Olive, 4}}},

      // Further competitors of the tournaments.
      {"Target",
       {0.24f, 0.26f, 0.28f},
       Card,
       Card,
       {},
       {{{Middle, 0.33f}, {0.08f, 0.12f}, Card, 4},
        {{Middle, 0.56f}, {0.145f, 0.195f}, Card, 2.3f},
        {{Middle, 0.56f}, {0.085f, 0.085f}, White},
        {{Middle, 0.56f}, {0.06f, 0.06f}, Card},
        {{Middle, 0.56f}, {0.03f, 0.03f}, Red},
        {{Middle, 0.1f}, {0.15f, 0.15f}, White},
        {{Middle, 0.1f}, {0.12f, 0.12f}, Card},
        {{Middle, 0.1f}, {0.06f, 0.06f}, Red},
        {{Middle - 0.07f, 0.66f}, {0.013f, 0.013f}, Dark},
        {{Middle + 0.05f, 0.5f}, {0.013f, 0.013f}, Dark},
        {{Middle + 0.16f, 0.16f}, {0.013f, 0.013f}, Dark}}},
      {"Blonde",
       {0.3f, 0.2f, 0.32f},
       Red,
       Fair,
       {{{Middle, 0.42f}, {0.23f, 0.36f}, Blond, 3}},
       {{{Middle - 0.06f, 0.7f}, {0.13f, 0.07f}, Blond},
        {{Middle + 0.1f, 0.68f}, {0.08f, 0.07f}, Blond},
        {{Middle - 0.062f, 0.585f}, {0.055f, 0.035f}, Dark, 3},
        {{Middle + 0.062f, 0.585f}, {0.055f, 0.035f}, Dark, 3},
        {{Middle, 0.595f}, {0.12f, 0.008f}, Dark, Block},
        {{Middle, 0.455f}, {0.04f, 0.016f}, Red}}},
      {"ExMarine",
       {0.16f, 0.24f, 0.26f},
       DarkOlive,
       Brown,
       {},
       {{{Middle, 0.72f}, {0.125f, 0.035f}, Dark, 3},
        {{Middle, 0.455f}, {0.045f, 0.008f}, Dark},
        {{Middle + 0.08f, 0.53f}, {0.006f, 0.05f}, Fair, 4},
        {{Middle - 0.055f, 0.612f}, {0.035f, 0.009f}, Dark, Block},
        {{Middle + 0.055f, 0.612f}, {0.035f, 0.009f}, Dark, Block},
        {{Middle - 0.05f, 0.2f}, {0.006f, 0.1f}, Grey, Block},
        {{Middle + 0.05f, 0.2f}, {0.006f, 0.1f}, Grey, Block},
        {{Middle, 0.09f}, {0.035f, 0.045f}, Grey, 4}}},
      {"Gunslinger",
       {0.42f, 0.24f, 0.13f},
       {0.33f, 0.2f, 0.12f},
       Tanned,
       {},
       {{{Middle, 0.3f}, {0.17f, 0.06f}, Red, 3},
        {{Middle - 0.045f, 0.48f}, {0.055f, 0.016f}, Dark},
        {{Middle + 0.045f, 0.48f}, {0.055f, 0.016f}, Dark},
        {{Middle, 0.79f}, {0.14f, 0.11f}, {0.24f, 0.15f, 0.1f}, 4},
        {{Middle, 0.69f}, {0.31f, 0.035f}, {0.24f, 0.15f, 0.1f}, 2.6f},
        {{Middle, 0.72f}, {0.142f, 0.016f}, Blond, Block}}},
      {"Pimp",
       {0.34f, 0.25f, 0.1f},
       Purple,
       Brown,
       {},
       {{{Middle - 0.09f, 0.2f}, {0.07f, 0.14f}, White, 3},
        {{Middle + 0.09f, 0.2f}, {0.07f, 0.14f}, White, 3},
        {{Middle, 0.17f}, {0.035f, 0.035f}, Blond},
        {{Middle, 0.41f}, {0.035f, 0.03f}, Dark},
        {{Middle, 0.46f}, {0.04f, 0.008f}, Dark},
        {{Middle + 0.17f, 0.83f}, {0.03f, 0.12f}, White, 1.6f},
        {{Middle, 0.75f}, {0.155f, 0.085f}, Purple, 3.4f},
        {{Middle, 0.68f}, {0.25f, 0.03f}, Purple},
        {{Middle, 0.705f}, {0.157f, 0.016f}, Blond, Block}}},
      {"Redneck",
       {0.25f, 0.34f, 0.2f},
       Red,
       Fair,
       {{{Middle, 0.46f}, {0.19f, 0.22f}, Rust, 3}},
       {{{Middle, 0.4f}, {0.14f, 0.12f}, Rust, 2.4f},
        {{Middle, 0.465f}, {0.045f, 0.01f}, Dark},
        {{Middle, 0.71f}, {0.155f, 0.09f}, Khaki, 3},
        {{Middle - 0.06f, 0.66f}, {0.15f, 0.018f}, DarkOlive, 4},
        {{Middle - 0.17f, 0.12f}, {0.03f, 0.22f}, {0.25f, 0.34f, 0.5f}, Block},
        {{Middle + 0.17f, 0.12f}, {0.03f, 0.22f}, {0.25f, 0.34f, 0.5f}, Block}}},
  };
  return portraits;
}

Shared<Texture> Draw(const Portrait& portrait) {
  Shapes shapes = {{{Middle, 0.5f}, {2, 2}, portrait.backdrop, Block},
                   {{Middle, 0.62f}, {0.36f, 0.36f}, Lerp(portrait.backdrop, White, 0.14f)}};
  shapes.insert(shapes.end(), portrait.behind.begin(), portrait.behind.end());
  const Colour shadow = Lerp(portrait.skin, Dark, 0.17f);
  const Shapes bust = {{{Middle, 0.02f}, {0.34f, 0.28f}, portrait.clothes, 2.6f},
                       {{Middle, 0.33f}, {0.07f, 0.11f}, shadow, 4},
                       {{Middle, 0.56f}, {0.14f, 0.19f}, portrait.skin, 2.3f},
                       {{Middle - 0.055f, 0.58f}, {0.018f, 0.013f}, Dark},
                       {{Middle + 0.055f, 0.58f}, {0.018f, 0.013f}, Dark},
                       {{Middle, 0.52f}, {0.018f, 0.022f}, shadow}};
  shapes.insert(shapes.end(), bust.begin(), bust.end());
  shapes.insert(shapes.end(), portrait.before.begin(), portrait.before.end());
  Canvas canvas(256);
  for (const Part& part : shapes) {
    const Vector2 scale(1 / Middle, 2);
    canvas.Fill(Canvas::Oval(part.centre * scale - 1.0f, part.radius * scale, part.form), part.colour);
  }
  return canvas.ToTexture();
}

}  // namespace

void Portraits::Register() {
  for (const Portrait& portrait : All()) {
    Resources::Register<Texture>(fmt::format("Characters/Character_{}", portrait.name),
                                 [&portrait](const std::string&) { return Draw(portrait); });
  }
  static const std::string competitor = "UI-Prefabs/Tournament/CCharacter_";
  Resources::RegisterTemplate(competitor + "*", [](const std::string& path) -> Ref<SceneObject> {
    const auto face = Resources::Load<Texture>("Characters/Character_" + path.substr(competitor.size()));
    if (!face) return nullptr;
    const auto portrait = NewObject();
    const auto picture = portrait->Add<Control>();
    picture->takesTouches = false;
    picture->SetSize({0.32f, 0.4f});
    picture->SetPicture(face);
    return portrait;
  });
  Resources::Register<Material>("Materials/Material-CharacterPopUp", [](const std::string&) {
    return Shared<Material>::Make("Sprite", Draw(All().front()));
  });
}
