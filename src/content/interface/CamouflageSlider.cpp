/*
 * Builds the slider for the size of a camouflage pattern, with a word at either end, and registers
 * it as a template. The controller sits on the outer object, while the panel sits on the bar
 * inside it, so only the bar moves in and out.
 */
#include "content/interface/CamouflageSlider.h"

#include "attachments/paint/CamouflageController.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Panel.h"

namespace {

// It covers the heading of the list of patterns, between the ways out, and leaves the weapon free.
constexpr Vector3 OverHeading{0, 0.165f, -1.45f};

Ref<SceneObject> Build(const std::string&) {
  const auto whole = NewObject();
  const auto bar = NewObject("USP_ScreenBottomAlign_Slider", whole);
  bar->SetLocalPosition(OverHeading);
  float depth = 0;
  for (const Piece& piece : {
           Piece{"Plate", {0, 0}, {1.9f, 0.17f}, Style::Panel},
           Piece{"Coarse", {-0.88f, 0}, {}, Style::Body, "LARGE", .anchor = TextStyle::Anchor::MiddleLeft},
           Piece{"Fine", {0.88f, 0}, {}, Style::Body, "SMALL", .anchor = TextStyle::Anchor::MiddleRight},
           Piece{"CamouflageSlider", {0, 0}, {1.2f, 0.1f}, Style::Slider},
       }) {
    // Each piece lies 0.004 further along z than the one before, from -0.004 for the plate to
    // -0.016 for the slider, so no two share a depth.
    const auto part = NewObject(piece.path, bar);
    part->SetLocalPosition({piece.place, depth -= 0.004f});
    Theme::Dress(part, piece);
  }
  // Found by the name given in the list above, and only after the pieces are dressed, as the
  // plate's control has to exist.
  bar->Find("Plate")->Get<Control>()->SetPlate(Theme::Steel);
  const auto panel = bar->Add<Panel>();
  panel->before = panel->behind = {.offset = {0, -0.3f, 0}, .opacity = 0};
  whole->Add<CamouflageController>();
  return whole;
}

}  // namespace

void CamouflageSlider::Register() { Resources::RegisterTemplate("UI-Prefabs/CamouflageSliderPrefab", Build); }
