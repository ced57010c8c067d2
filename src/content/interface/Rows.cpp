/*
 * Builds the rows, panels and lists that screens ask for by path while they are running. Register
 * ties each path to a builder, and a builder returns a new object whose controls and components
 * are already linked to each other. Widths are multiplied by PictureSpread when an object is
 * built, so it keeps the spread of that moment. The achievement container and the list around it
 * both rely on GridHeight, so that the icons fit the felt.
 */
#include "content/interface/Rows.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/pictures/AchievementIcons.h"
#include "content/pictures/Niche.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/AchievementList.h"
#include "screens/controls/StatSelectionButton.h"
#include "state/Tuning.h"

namespace {

using Anchor = TextStyle::Anchor;
using Template::Add;

// Something to choose, of which one is lit.
Ref<SceneObject> BuildChoice() {
  const auto row = NewObject();
  const Vector2 size{ChoiceWidth * PictureSpread(), 0.16f};
  Theme::Dress(row, {.size = size, .style = Style::QuietButton, .text = "-"});
  const auto choice = row->Add<StatSelectionButton>();
  // Dress comes first because it provides the control fetched here. The control and the choice
  // then point at each other: a tap on the control calls CallDelegate on the choice, and the
  // choice reaches its plate and text through it.
  choice->bkg = row->Get<Control>();
  choice->bkg->target = choice;
  choice->bkg->operation = "CallDelegate";
  choice->mainText = choice->bkg->TextSprite();
  choice->bkgSel = Add(row, {.path = "Selected", .size = size, .style = Style::Chosen})->Get<Control>();
  constexpr float Edge = 0.014f;  // which the longest names leave free
  // The middle of the arrow is one Edge inside the row's right side and the arrow is one Edge
  // wide, so half an Edge, 0.007, stays free beside it. The 2 puts it in front of the plates.
  choice->arrow =
      Add(row,
          {.path = "Arrow", .place = {size.x / 2 - Edge, 0}, .size = {Edge, 0.1f}, .style = Style::Accent}, 2)
          ->Get<Control>();
  // Both colours are the same, so being chosen doesn't change the text.
  choice->textColour = Theme::Cream;
  choice->textColourSelected = Theme::Cream;
  return row;
}

// A layer that only shows its text.
Ref<Control> AddText(const Ref<SceneObject>& row, std::string_view name, float x, Style style,
                     Anchor anchor) {
  // The control itself is fully transparent and lets touches through to the row; what can be read
  // is an object of its own below it.
  const auto layer = NewObject(name, row)->Add<Control>();
  layer->takesTouches = false;
  layer->SetAlpha(0);
  Add(layer->object,
      {.path = "control_text", .place = {x, 0}, .size = {0, 0.063f}, .style = style, .anchor = anchor});
  return layer;
}

// A label and its value.
Ref<SceneObject> BuildDisplay() {
  const auto row = NewObject();
  const float width = DisplayWidth * PictureSpread(), edge = width / 2 - 0.04f;
  Theme::Dress(row, {.size = {width, 0.147f}, .style = Style::Strip});
  // Order matters to whoever fills the layers by number: the label is layer 0 and the value layer
  // 1. They hang by their outer sides, 0.04 from the ends of the strip.
  row->Get<Control>()->layers = {AddText(row, "Label", -edge, Style::Body, Anchor::MiddleLeft),
                                 AddText(row, "Value", edge, Style::Amount, Anchor::MiddleRight)};
  return row;
}

// The title's place counts from the panel, not from the picture, so the panel can be moved as a
// whole from where it is built.
Ref<SceneObject> BuildStatisticsPanel() {
  const auto panel = NewObject();
  panel->SetPosition({500, -0.1f, -0.5f});
  Theme::Dress(panel, {.size = {2.4f, 1.5f}, .style = Style::Panel});
  Add(panel, {.path = "Title", .place = {0, 0.6f}, .style = Style::Title, .text = "STATISTICS"});
  return panel;
}

// Icons below each other: as many as the grid has rows.
float GridHeight() {
  // There is one gap fewer than rows, hence the subtraction. Three rows of 0.2 with gaps of 0.05
  // would make 3 * 0.25 - 0.05 = 0.7.
  const float spacing = Tuning::ACHIEVEMENTSPACING;
  return static_cast<float>(Tuning::ACHIEVEMENTROWS) * (AchievementIcons::Size + spacing) - spacing;
}

// In the felt below the icons, once they are there.
class Hollows final : public Component {
 public:
  // Waits for the first frame because the container is handed out empty and the icons are put in
  // afterwards. An icon added later than that gets no hollow.
  void FirstFrame() override {
    const Vector2 size = Vector2(AchievementIcons::Size) / 0.94f;
    for (const Ref<Button>& icon : object->GetAllBelow<Button>()) {
      // The hollow is added to the container itself, so the icon's local position fits only if the
      // icon's parent stands at the container's origin.
      const Vector2 place = icon->object->LocalPosition();
      Add(object, {.path = "Hollow", .place = place, .size = size, .style = Style::Icon}, -1)
          ->Get<Control>()
          ->SetPicture(Niche::Hollow());
    }
  }
};

Ref<SceneObject> BuildAchievementContainer() {
  const auto container = NewObject();
  const float height = GridHeight();
  // Puts the origin at the middle of the topmost icon of a centred column, with the others to
  // follow downwards. For a height of 0.7 and icons of 0.2 that is 0.25.
  container->SetLocalPosition({0, (height - AchievementIcons::Size) / 2, 0});
  // Nothing to see or touch: this control only gives the container a width and a height.
  const auto size = container->Add<Control>();
  size->SetSize({AchievementIcons::Size, height});
  size->takesTouches = false;
  size->SetAlpha(0);
  container->Add<Hollows>();
  return container;
}

Ref<SceneObject> BuildAchievementList() {
  const auto ribbon = NewObject();
  ribbon->SetPosition({500, -0.33f, 0});
  const Vector2 size{3.3f * PictureSpread(), GridHeight()};
  const auto list = ribbon->Add<ScrollList>();
  list->spacing = Tuning::ACHIEVEMENTSPACING;
  list->SetSize(size);
  // The felt is 0.05 larger than the list on each side; the bottom and the width of the plate
  // below repeat this margin and have to change with it.
  const Vector2 tray = size + 0.1f;
  const auto felt = Niche::Tray(tray);
  felt->comesLater = true;
  Add(ribbon, {.path = "Ground", .size = tray, .style = Style::Panel}, -1)->Get<Control>()->SetPicture(felt);
  // Up to the profile's header, behind the tabs.
  const float top = 0.78f, bottom = size.y / -2 - 0.05f;
  const Vector2 middle{0, (top + bottom) / 2}, plate{size.x + 0.1f, top - bottom};
  Add(ribbon, {.path = "Plate", .place = middle, .size = plate, .style = Style::Panel}, -2);
  ribbon->Add<AchievementList>()->scrollList = list;
  return ribbon;
}

}  // namespace

void Rows::Register() {
  const auto add = [](std::string_view path, Ref<SceneObject> (*build)()) {
    // The pointer is captured by value because the template outlives this call. The path that was
    // asked for is dropped, as none of these builders depends on it.
    Resources::RegisterTemplate(path, [build](const std::string&) { return build(); });
  };
  add("UI-Prefabs/StatsSelectionButton", BuildChoice);
  add("UI-Prefabs/StatsBasicDisplay", BuildDisplay);
  add("UI-Prefabs/Stats-Panel", BuildStatisticsPanel);
  add("UI-Prefabs/AchievementScrollPrefab", BuildAchievementList);
  add("Icons/AchievementRibbon/AchievementContainer", BuildAchievementContainer);
}
