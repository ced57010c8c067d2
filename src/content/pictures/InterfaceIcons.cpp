/*
 * Registers pictures and small templates of the interface under the paths by which they are
 * loaded. Each path gets a function that builds its material or object; flat icons are lists of
 * coloured shapes, painted on a Canvas one over the other. The icons within texts load their
 * materials by path, inside that function.
 */
#include "content/pictures/InterfaceIcons.h"

#include "content/interface/Theme.h"
#include "content/pictures/Canvas.h"
#include "content/pictures/Pictures.h"
#include "engine/object/World.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"

namespace {

constexpr Colour Silver{0.74f, 0.78f, 0.82f}, Glass{0.2f, 0.3f, 0.4f};

// Goes with the text in which it stands.
class SelfDestruct final : public Component {
 public:
  void Disabled() override { Destroy(object); }
};

// Takes the place of a character that has three blanks before it and six behind.
void RegisterTextIcon(std::string_view path, std::string_view material) {
  // The function keeps material as a string_view, so its characters must outlive the registration,
  // as the literals in Register do.
  Resources::RegisterTemplate(path, [material](const std::string&) {
    const auto icon = NewObject();
    const auto inTheMiddle = NewObject("Picture", icon);
    // There are more blanks behind the character than before it, so the middle of the gap lies to
    // its right. A child carries the shift, and the icon itself stays free to be placed.
    inTheMiddle->SetLocalPosition({0.024f, 0, 0});
    const auto picture = inTheMiddle->Add<Control>();
    picture->takesTouches = false;
    picture->SetSize({0.095f, 0.095f});
    picture->SetPicture(Resources::Load<Material>(material)->texture);
    icon->Add<SelfDestruct>();
    return icon;
  });
}

struct Part {
  Canvas::Shape shape;
  Colour colour;
};

void RegisterPicture(std::string_view path, const std::vector<Part>& parts) {
  Resources::Register<Material>(path, [parts](const std::string&) {
    Canvas canvas(128);
    for (const Part& part : parts) canvas.Fill(part.shape, part.colour);
    return Shared<Material>::Make("Sprite", canvas.ToTexture());
  });
}

// What an injured player sees: the middle stays clear to go on shooting.
void RegisterHurt() {
  Resources::Register<Material>("Icons/Range/Hurt", [](const std::string&) {
    // Up to 0.45 from the middle the alpha is 0; at 0.875 it is half of its most, 0.425, and from
    // 1.3 on it stays at 0.85.
    const auto picture = Pictures::Round(64, [](float fromMiddle) {
      return Colour{0.7f, 0.03f, 0.02f, 0.85f * Clamp01((fromMiddle - 0.45f) / 0.85f)};
    });
    return Shared<Material>::Make("Sprite", picture);
  });
}

// Under the player's thumbs: seen, but seen through.
void RegisterThumbs() {
  const auto faint = [](Colour colour, float alpha) { return Colour{colour.r, colour.g, colour.b, alpha}; };
  const Canvas::Shape disc = Canvas::Disc({0, 0}, 0.97f), edge = Canvas::Ring({0, 0}, 0.93f, 0.05f);
  RegisterPicture("Icons/Range/Stick", {{disc, {0, 0, 0, 0.3f}}, {edge, faint(Theme::Cream, 0.55f)}});
  RegisterPicture("Icons/Range/Thumb", {{disc, faint(Theme::Cream, 0.6f)}});
  // The four bars are centred at 0.42, the radius of the inner ring, so that each crosses it and
  // the middle stays open.
  RegisterPicture("Icons/Range/Trigger", {{disc, faint(Theme::Brass, 0.75f)},
                                          {edge, faint(Theme::Cream, 0.8f)},
                                          {Canvas::Ring({0, 0}, 0.42f, 0.09f), Theme::Cream},
                                          {Canvas::Box({0, 0.42f}, {0.09f, 0.36f}), Theme::Cream},
                                          {Canvas::Box({0, -0.42f}, {0.09f, 0.36f}), Theme::Cream},
                                          {Canvas::Box({0.42f, 0}, {0.36f, 0.09f}), Theme::Cream},
                                          {Canvas::Box({-0.42f, 0}, {0.36f, 0.09f}), Theme::Cream}});
  RegisterPicture("Icons/Range/Grenade", {{Canvas::Oval({0, -0.22f}, {0.52f, 0.68f}, 2.6f), Theme::Cream},
                                          {Canvas::Box({0, 0.55f}, {0.3f, 0.26f}), Theme::Cream},
                                          {Canvas::Ring({0.34f, 0.68f}, 0.18f, 0.08f), Theme::Cream}});
}

}  // namespace

void InterfaceIcons::Register() {
  RegisterThumbs();
  RegisterHurt();
  RegisterTextIcon("UI-Prefabs/SelfDestruct_CashIcon", "Icons/Currency/Notes");
  RegisterTextIcon("UI-Prefabs/SelfDestruct_CoinIcon", "Icons/Currency/Coins");
  Resources::RegisterTemplate("UI-Prefabs/UI_Overlay_Darkener", [](const std::string&) {
    const auto darkener = NewObject();
    darkener->Add<Control>()->SetPlate({0, 0, 0, 0.7f});
    return darkener;
  });

  constexpr Colour Red{0.78f, 0.13f, 0.1f, 0.92f};
  // The ends reach 0.75 and half the width, 0.15, beyond: at 0.9 their rounding is not cut by the
  // picture's edge.
  RegisterPicture("Icons/Tournament/Beaten", {{Canvas::Stroke({-0.75f, -0.75f}, {0.75f, 0.75f}, 0.3f), Red},
                                              {Canvas::Stroke({-0.75f, 0.75f}, {0.75f, -0.75f}, 0.3f), Red}});

  // The halves of diamonds that the edge of the picture leaves.
  RegisterPicture("Materials/Material-Pointer", {{Canvas::Oval({0, 1}, {1, 2}, 1), Theme::Brass}});
  // The diamond's middle lies on the right edge, x = 1, and its radius across is 2: the tip
  // touches the left edge, and the other half falls outside.
  RegisterPicture("Materials/Material-ArrowLeft", {{Canvas::Oval({1, 0}, {2, 1}, 1), Theme::Cream}});
  RegisterPicture("Materials/Material-ArrowRight", {{Canvas::Oval({-1, 0}, {2, 1}, 1), Theme::Cream}});
  // The body covers the foot of the tail, and the glass comes after the silver on which it lies,
  // or it would vanish.
  RegisterPicture("Materials/Material-DeliveryPlane",
                  {{Canvas::Oval({-0.72f, 0.4f}, {0.1f, 0.52f}, 1.6f), Silver},
                   {Canvas::Oval({0.04f, -0.1f}, {0.88f, 0.32f}, 2.6f), Silver},
                   {Canvas::Oval({0.68f, 0.06f}, {0.11f, 0.14f}), Glass},
                   {Canvas::Oval({0.04f, -0.2f}, {0.36f, 0.1f}), Glass},
                   {Canvas::Oval({0.28f, -0.4f}, {0.13f, 0.16f}), Silver},
                   {Canvas::Oval({0.94f, -0.1f}, {0.016f, 0.6f}), Glass}});
}
