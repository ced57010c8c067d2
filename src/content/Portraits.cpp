/*
 * Paints portraits of characters from ovals and registers each as a texture. Every character is a
 * set of colours with two lists of parts, while the backdrop, clothes, neck and face come from
 * Draw and are alike for all. Draw puts everything into one list from back to front and fills a
 * Canvas with it. Painting happens when a texture is asked for, not in Register.
 */
#include "content/Portraits.h"

#include "content/Canvas.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

// Measured from the bottom left in parts of the picture's height, which is shown 0.8 wide.
struct Part {
  Vector2 centre, radius;
  // An alpha below 1 lets the parts underneath show through, as the stubble of the Marksman does
  // with the skin.
  Colour colour;
  // As in Canvas::Oval: 2 is an ellipse, and higher values come closer to a rectangle.
  float form = 2;
};
using Shapes = std::vector<Part>;
// Middle is half of the shown width of 0.8. Parts are placed from it to the left and right, which
// keeps the faces symmetrical.
constexpr float Block = 8, Middle = 0.4f;

constexpr Colour Dark{0.1f, 0.09f, 0.09f}, Fair{0.93f, 0.76f, 0.64f}, Tanned{0.76f, 0.56f, 0.42f},
    Brown{0.5f, 0.34f, 0.24f}, Olive{0.36f, 0.38f, 0.22f}, DarkOlive{0.27f, 0.29f, 0.17f},
    Khaki{0.66f, 0.57f, 0.38f}, Blond{0.87f, 0.68f, 0.33f}, White{0.93f, 0.92f, 0.88f},
    Red{0.72f, 0.2f, 0.18f}, Orange{0.85f, 0.45f, 0.14f}, Grey{0.45f, 0.47f, 0.5f};

struct Portrait {
  std::string_view name;
  Colour backdrop, clothes, skin;
  // Painted after the backdrop but before the body, so that clothes and face cover it.
  Shapes behind;  // the head: long hair
  // Painted last and in this order, so a hat band has to come after its hat.
  Shapes before;  // beards, glasses, hats
};

const std::vector<Portrait>& All() {
  // Built once and kept to the end of the program, so references to its entries stay valid. The
  // first entry has a second use: the pop-up's material shows it.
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
  };
  return portraits;
}

Shared<Texture> Draw(const Portrait& portrait) {
  // The first part is far larger than the picture and fills it to the corners. The second is a
  // paler disc behind the head.
  Shapes shapes = {{{Middle, 0.5f}, {2, 2}, portrait.backdrop, Block},
                   {{Middle, 0.62f}, {0.36f, 0.36f}, Lerp(portrait.backdrop, White, 0.14f)}};
  shapes.insert(shapes.end(), portrait.behind.begin(), portrait.behind.end());
  // The skin a little darker, so that the neck and the nose stand out from the face.
  const Colour shadow = Lerp(portrait.skin, Dark, 0.17f);
  // The order matters: the neck lies over the clothes, the head over the neck, and eyes and nose
  // over the head.
  const Shapes bust = {{{Middle, 0.02f}, {0.34f, 0.28f}, portrait.clothes, 2.6f},
                       {{Middle, 0.33f}, {0.07f, 0.11f}, shadow, 4},
                       {{Middle, 0.56f}, {0.14f, 0.19f}, portrait.skin, 2.3f},
                       {{Middle - 0.055f, 0.58f}, {0.018f, 0.013f}, Dark},
                       {{Middle + 0.055f, 0.58f}, {0.018f, 0.013f}, Dark},
                       {{Middle, 0.52f}, {0.018f, 0.022f}, shadow}};
  shapes.insert(shapes.end(), bust.begin(), bust.end());
  shapes.insert(shapes.end(), portrait.before.begin(), portrait.before.end());
  // The texture is square although it is shown narrower, so shapes are stretched sideways here and
  // look right again when shown.
  Canvas canvas(256);
  for (const Part& part : shapes) {
    // Brings 0 to 0.8 across and 0 to 1 upwards to the canvas's -1 to 1. An eye at 0.345, 0.58
    // lands at about -0.14, 0.16. Radii are only scaled, not moved: the disc's 0.36 becomes 0.9 by
    // 0.72, which is round once the picture is 0.8 wide.
    const Vector2 scale(1 / Middle, 2);
    canvas.Fill(Canvas::Oval(part.centre * scale - 1.0f, part.radius * scale, part.form), part.colour);
  }
  return canvas.ToTexture();
}

}  // namespace

void Portraits::Register() {
  for (const Portrait& portrait : All()) {
    // The function keeps a reference to the entry, not a copy, which works because the list in All
    // is static. The name in the entry becomes the end of the path, so renaming one changes where
    // it is found.
    Resources::Register<Texture>(fmt::format("Characters/Character_{}", portrait.name),
                                 [&portrait](const std::string&) { return Draw(portrait); });
  }
  Resources::Register<Material>("Materials/Material-CharacterPopUp", [](const std::string&) {
    // Draws the first portrait anew for the material instead of using the registered texture.
    // Another entry at the front of the list would change this picture.
    return Shared<Material>::Make("Sprite", Draw(All().front()));
  });
}
