/*
 * Builds a row of the training screen: a name on the left, a chunk for each level in the middle
 * and the price or state on the right. The parts are stacked in layers and handed to a
 * TrainingUpgradeBar, which can then show, hide and fill them. Presses on the row and on the
 * purchase button go to that same component.
 */
#include "content/interface/TrainingBar.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "upgrades/TrainingUpgradeBar.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr Vector2 Row{2.4f, 0.19f}, Chunk{0.2f, 0.08f}, Status{0.62f, 0.14f};
constexpr float NameX = -1.15f, FirstChunkX = -0.62f, ChunkStep = 0.212f, StatusX = 0.86f;

// Kind has to match what the style makes of the piece, such as SpriteText for Small and Control
// for Inset.
template <typename Kind>
Ref<Kind> Add(const Ref<SceneObject>& bar, const Piece& piece, int layer) {
  return Template::Add(bar, piece, layer)->Get<Kind>();
}

TrainingUpgradeBar::Chunk AddChunk(const Ref<SceneObject>& bar, size_t level) {
  // The left end of the chunk: level 2 starts at -0.62 + 0.424 = -0.196.
  const Vector2 left{FirstChunkX + ChunkStep * static_cast<float>(level), 0.02f};
  const auto fill = [&](std::string_view name, Style style, int layer) {
    // Levels count from 0 but names from 1, so level 0 gets "Groove 1".
    return Add<Control>(bar,
                        {.path = fmt::format("{} {}", name, level + 1),
                         .place = left,
                         .size = Chunk,
                         .style = style,
                         .anchor = Anchor::MiddleLeft},
                        layer);
  };
  // The three plates have the same place and size, so the selected one hides the trained one,
  // which hides the groove. The groove isn't handed over, as it stays as it is.
  fill("Groove", Style::Inset, 2);
  const auto trained = fill("Trained", Style::Accent, 3), selected = fill("Selected", Style::Accent, 4);
  selected->SetPlate(Theme::Cream);
  const auto gain = Add<SpriteText>(bar,
                                    {.path = fmt::format("Gain {}", level + 1),
                                     .place = left + Vector2(Chunk.x / 2, 0),
                                     .style = Style::Small},
                                    5);
  // Dark, since it is read on cream or brass.
  gain->SetColour(Theme::Ink);
  return {.selected = selected, .trained = trained, .percentage = gain};
}

Ref<SceneObject> BuildBar(const std::string&) {
  const auto whole = NewObject();
  const auto bar = whole->Add<TrainingUpgradeBar>();
  // The operation is found by its name, so it must be renamed here together with the one in
  // TrainingUpgradeBar.
  const auto button = [&](const Piece& piece, int layer, const char* operation) {
    const auto control = Add<Control>(whole, piece, layer);
    control->target = bar;
    control->operation = operation;
    return control;
  };
  const auto name = [&](std::string path, Style style) {
    return Add<SpriteText>(
        whole,
        {.path = std::move(path), .place = {NameX, 0.01f}, .style = style, .anchor = Anchor::MiddleLeft}, 2);
  };
  // These plates and the purchase button share one place and layer, so two shown together would
  // overlap.
  const auto status = [&](std::string path, Style style, std::string_view text) {
    return Add<Control>(
        whole,
        {.path = std::move(path), .place = {StatusX, 0.01f}, .size = Status, .style = style, .text = text},
        2);
  };
  const auto row = button({.path = "Row", .size = Row, .style = Style::QuietButton}, 0, "ToggleSelected");
  row->SetFinish(Look::Finish::Panel);  // what is pressed lies on it
  // Dressing gave the row the colour of a quiet button, so this must come after it.
  row->SetPlate(Theme::Steel);
  bar->row = row;
  bar->selectedBackground =
      Add<Control>(whole, {.path = "Highlight", .size = Row, .style = Style::Chosen}, 1);
  // Lies over the row but under the names and chunks, and starts hidden because a new row isn't
  // selected.
  bar->selectedBackground->Hide(true);
  bar->statName = name("Name", Style::Heading);
  // At the same place as the ordinary name, in a duller colour, so one is meant to stand in for
  // the other.
  bar->statNameLocked = name("NameLocked", Style::Heading);
  bar->statNameLocked->SetColour(Theme::Mist);
  for (size_t level = 0; level < TrainingCourses::Levels; ++level) {
    bar->chunks.push_back(AddChunk(whole, level));
  }
  // The chunks end at 0.02 - 0.04 = -0.02, and this line begins just below them, at about -0.037.
  bar->lockedTextUnderBar = Add<SpriteText>(whole,
                                            {.path = "LockedNote",
                                             .place = {FirstChunkX, -0.06f},
                                             .size = {0, 0.046f},
                                             .style = Style::Small,
                                             .text = "Comes after the other courses",
                                             .anchor = Anchor::MiddleLeft},
                                            2);
  bar->purchase =
      button({.path = "Buy", .place = {StatusX, 0.01f}, .size = Status, .style = Style::Button, .text = "0"},
             2, "ButtonTap");
  bar->purchaseGrey = status("BuyGrey", Style::Inset, "0");
  bar->purchaseLocked = status("Locked", Style::Inset, "LOCKED");
  bar->purchaseCertified = status("Certified", Style::Accent, "CERTIFIED");
  return whole;
}

}  // namespace

void TrainingBar::Register() { Resources::RegisterTemplate("UI-Prefabs/TrainingStat", BuildBar); }
