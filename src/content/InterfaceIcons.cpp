/*
 * Draws the small pictures of the interface from lists of simple shapes. RegisterTextIcon makes
 * templates of controls that can stand within a text, and RegisterPicture makes sprite materials;
 * both hand their shapes to Sketch when the resource is asked for. Shapes are measured in parts of
 * the picture's height, so x runs beyond 1 in wide pictures, and later shapes cover earlier ones.
 */
#include "content/InterfaceIcons.h"

#include "content/Sketch.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"

namespace {

using Shapes = std::vector<SketchShape>;
constexpr float Diamond = SketchShape::Diamond, Block = SketchShape::Block;

constexpr Colour Green{0.32f, 0.6f, 0.36f}, PaleGreen{0.72f, 0.88f, 0.7f}, Gold{0.95f, 0.78f, 0.3f},
    DarkGold{0.7f, 0.5f, 0.14f}, Silver{0.74f, 0.78f, 0.82f}, Glass{0.2f, 0.3f, 0.4f};

// Goes with the text in which it stands.
class SelfDestruct final : public Component {
 public:
  // Switching the icon off is enough to remove it for good, so an icon can't be hidden and shown
  // again.
  void Disabled() override { Destroy(object); }
};

void RegisterTextIcon(std::string_view path, Vector2 size, const Shapes& shapes) {
  // Size and shapes are copied into the function, as it runs after the caller's lists are gone.
  Resources::RegisterTemplate(path, [size, shapes](const std::string&) {
    const auto icon = NewObject();
    const auto picture = icon->Add<Control>();
    // Leaves touches to whatever the text stands on.
    picture->takesTouches = false;
    picture->SetSize(size);
    // Always 64 pixels high, with the width in proportion to the size: 0.105 by 0.06 gives 112.
    // That is 1.75 heights, which is why the middle of the cash icon is at 0.875.
    picture->SetPicture(Sketch(static_cast<int>(64 * size.x / size.y), 64, shapes));
    icon->Add<SelfDestruct>();
    return icon;
  });
}

void RegisterPicture(std::string_view path, int width, int height, const Shapes& shapes) {
  Resources::Register<Material>(path, [=](const std::string&) {
    return Shared<Material>::Make("Sprite", Sketch(width, height, shapes));
  });
}

}  // namespace

void InterfaceIcons::Register() {
  // Serves the icon in texts and the material alike, so both coins look the same. The dark disc
  // shows as a rim around the smaller gold one.
  const Shapes coin = {{{0.5f, 0.5f}, {0.48f, 0.48f}, DarkGold},
                       {{0.5f, 0.5f}, {0.4f, 0.4f}, Gold},
                       {{0.5f, 0.5f}, {0.16f, 0.24f}, DarkGold, Diamond}};
  RegisterTextIcon("UI-Prefabs/SelfDestruct_CashIcon", {0.105f, 0.06f},
                   {{{0.875f, 0.5f}, {0.86f, 0.48f}, Green, Block},
                    {{0.875f, 0.5f}, {0.74f, 0.36f}, PaleGreen, Block},
                    {{0.875f, 0.5f}, {0.68f, 0.3f}, Green, Block},
                    {{0.875f, 0.5f}, {0.25f, 0.25f}, PaleGreen}});
  RegisterTextIcon("UI-Prefabs/SelfDestruct_CoinIcon", {0.065f, 0.065f}, coin);
  RegisterPicture("Materials/Material-Coin", 64, 64, coin);
  Resources::RegisterTemplate("UI-Prefabs/UI_Overlay_Darkener", [](const std::string&) {
    const auto darkener = NewObject();
    // Black that lets 0.3 of what is behind it through. The size is not set here.
    darkener->Add<Control>()->SetPlate({0, 0, 0, 0.7f});
    return darkener;
  });
  RegisterPicture("Materials/Material-Pointer", 128, 128, {{{0.5f, 1}, {0.5f, 1}, Theme::Brass, Diamond}});
  // The diamond's middle is on the right edge, so only its left half is in the picture: a triangle
  // with its tip at x = 0. The right arrow mirrors this, and the pointer does the same from top to
  // bottom.
  RegisterPicture("Materials/Material-ArrowLeft", 64, 64, {{{1, 0.5f}, {1, 0.5f}, Theme::Cream, Diamond}});
  RegisterPicture("Materials/Material-ArrowRight", 64, 64, {{{0, 0.5f}, {1, 0.5f}, Theme::Cream, Diamond}});
  // 320 by 128 is 2.5 heights wide, so x goes from 0 to 2.5 here.
  RegisterPicture("Materials/Material-DeliveryPlane", 320, 128,
                  {{{0.35f, 0.7f}, {0.13f, 0.26f}, Silver, 1.6f},
                   {{1.3f, 0.45f}, {1.1f, 0.16f}, Silver, 2.6f},
                   {{2.1f, 0.53f}, {0.14f, 0.07f}, Glass},
                   {{1.3f, 0.4f}, {0.45f, 0.05f}, Glass},
                   {{1.6f, 0.3f}, {0.16f, 0.08f}, Silver},
                   {{2.42f, 0.45f}, {0.02f, 0.3f}, Glass}});
}
