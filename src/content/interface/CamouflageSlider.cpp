#include "content/interface/CamouflageSlider.h"

#include "attachments/paint/CamouflageController.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Panel.h"

namespace {

constexpr float Above = 0.43f;  // the middle of the list that patterns are chosen from

Ref<SceneObject> Build(const std::string&) {
  const auto whole = NewObject();
  const auto bar = NewObject("USP_ScreenBottomAlign_Slider", whole);
  bar->SetLocalPosition({0, Above, 0});
  float depth = 0;
  for (const Piece& piece : {
           Piece{"Plate", {0, 0}, {1.9f, 0.17f}, Style::Panel},
           Piece{"Coarse", {-0.88f, 0}, {}, Style::Body, "LARGE", .anchor = TextStyle::Anchor::MiddleLeft},
           Piece{"Fine", {0.88f, 0}, {}, Style::Body, "SMALL", .anchor = TextStyle::Anchor::MiddleRight},
           Piece{"CamouflageSlider", {0, 0}, {1.2f, 0.1f}, Style::Slider},
       }) {
    const auto part = NewObject(piece.path, bar);
    part->SetLocalPosition({piece.place, depth -= 0.004f});
    Theme::Dress(part, piece);
  }
  const auto panel = bar->Add<Panel>();
  panel->before = panel->behind = {.offset = {0, -0.3f, 0}, .opacity = 0};
  whole->Add<CamouflageController>();
  return whole;
}

}  // namespace

void CamouflageSlider::Register() { Resources::RegisterTemplate("UI-Prefabs/CamouflageSliderPrefab", Build); }
