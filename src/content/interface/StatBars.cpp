/*
 * Builds rating bars from plain scene objects. BuildBar lays three strips and four texts on one
 * object and hands them to its StatisticDiffer, which gets the parts, the full length and the
 * colours, but no rating yet. FillPanel sets a weapon's name above five such bars, and BuildPanel
 * does the same on a new object.
 */
#include "content/interface/StatBars.h"

#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/ui/Button.h"
#include "screens/controls/StatisticDiffer.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr float Height = 0.035f;  // of a bar
constexpr float Spacing = 0.2f;   // from bar to bar
constexpr float First = 0.17f;    // from the weapon's name to the first one
constexpr float TextHeight = 0.07f;
constexpr float InFront = 0.002f;  // each layer before the one beneath

// Each has a plate of its own, times which the bar colours it.
Ref<Control> Layer(std::string_view name, Ref<SceneObject> bar, int layer, Colour plate,
                   Look::Finish finish = Look::Finish::Plain) {
  const auto object = NewObject(name, bar);
  object->SetLocalPosition({0, 0, -InFront * static_cast<float>(layer)});
  const auto picture = object->Add<Button>();
  picture->takesTouches = false;
  // Held by the left end, so a strip that changes length moves its right end, and all three keep a
  // common start.
  picture->SetAnchor(Anchor::MiddleLeft);
  picture->SetSize({StatBars::Length, Height});
  picture->SetPlate(plate);
  picture->SetFinish(finish);
  return picture;
}

Ref<SpriteText> Text(std::string_view name, Ref<SceneObject> parent, Vector2 place, Anchor anchor,
                     float height) {
  const auto object = NewObject(name, parent);
  // Four layers forward is 0.008, ahead of the topmost strip at 0.004, so no strip hides a text.
  object->SetLocalPosition({place, -4 * InFront});
  const auto text = object->Add<SpriteText>();
  text->SetAnchor(anchor);
  text->SetCharacterSize(height);
  return text;
}

}  // namespace

Ref<StatisticDiffer> StatBars::BuildBar(Ref<SceneObject> place) {
  // A component already on the object is kept and rewired, but strips and texts are made anew by
  // each call, so call this once per object.
  const Ref<StatisticDiffer> bare = place->Get<StatisticDiffer>();
  const Ref<StatisticDiffer> bar = bare ? bare : place->Add<StatisticDiffer>();
  bar->sliderLength = Length;
  bar->sliderBackground = Layer("Background", place, 0, Theme::Slate, Look::Finish::Sunk);
  bar->sliderForeground = Layer("Foreground", place, 1, Theme::Cream);
  // White leaves the gain or loss colour as it is when the two are multiplied.
  bar->sliderDifference = Layer("Difference", place, 2, {1, 1, 1, 1});
  bar->additionColour = Theme::Gain;
  bar->subtractionColour = Theme::Loss;
  bar->sliderBackgroundPos = bar->sliderBackground->object;
  bar->sliderForegroundPos = bar->sliderForeground->object;
  bar->sliderDifferencePos = bar->sliderDifference->object;
  bar->statisticText = Text("Name", place, {0, Height}, Anchor::LowerLeft, TextHeight);
  bar->percentageText = Text("Value", place, {Length, Height}, Anchor::LowerRight, TextHeight);
  bar->differenceText = Text("Change", place, {0, -Height}, Anchor::UpperCentre, 0.045f);
  bar->decscriptionText = Text("Description", place, {0, 0}, Anchor::MiddleLeft, 0.055f);
  return bar;
}

Ref<SceneObject> StatBars::BuildPanel(std::string_view name, Ref<SceneObject> parent) {
  const auto panel = NewObject(name, parent);
  FillPanel(panel);
  return panel;
}

void StatBars::FillPanel(const Ref<SceneObject>& panel) {
  Text("STATS_Weapon_Name", panel, {0, 0}, Anchor::LowerLeft, 0.08f);
  // Starts one step too high, because the loop subtracts before it uses the value: 0.2 - 0.17 =
  // 0.03, then -0.17, -0.37, -0.57, -0.77 and -0.97.
  float height = Spacing - First;
  for (const char* rating : {"Acc", "Cap", "Dps", "Rec", "Spe"}) {
    const auto holder = NewObject(fmt::format("STATS_{}_Slider_Holder", rating), panel);
    holder->SetLocalPosition({0, height -= Spacing, 0});
    BuildBar(NewObject("DUIStatisticDiffer", holder));
  }
}
