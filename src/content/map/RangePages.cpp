#include "content/map/RangePages.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/map/RangePhoto.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollList.h"
#include "range_modes/MapViewLadderButton.h"
#include "range_modes/MapViewTabButton.h"
#include "range_modes/MapViewUtility.h"

namespace {

using Anchor = TextStyle::Anchor;

// What the path says after the last "-" or "_".
std::string LastWord(const std::string& path) { return path.substr(path.find_last_of("-_") + 1); }

std::string InCapitals(std::string text) {
  std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::toupper(letter); });
  return text;
}

// ---- Ladders

// Six of them fill the list once the map has widened them.
constexpr Vector2 Tile{0.4936f, 0.34f};

Ref<SceneObject> BuildTile(const std::string& path) {
  const std::string kind = LastWord(path), sign = "Icons/Signs/" + kind, signInInk = sign + "-Ink";
  if (!Resources::Has<Material>(sign)) return nullptr;
  const std::string name = InCapitals(kind);
  constexpr Vector2 SignPlace{0, 0.05f}, SignSize{0.4f, 0.19f};
  const auto tile = NewObject();
  tile->Add<ListButton>();
  Template::Lay(tile,
                {{"", {}, Tile, Style::QuietButton},
                 {"BkgSel", {}, Tile, Style::Accent},
                 {"GoldPulse", SignPlace},
                 {"GoldPulse/Rays", SignPlace, {0.4f, 0.24f}, Style::Icon, .material = "Icons/Signs/Rays"},
                 {"GoldPulse/Pointer",
                  {0, -0.2f},
                  {0.07f, 0.07f},
                  Style::Icon,
                  .material = "Materials/Material-Pointer"},
                 {"Icon", SignPlace, SignSize, Style::Icon, .material = sign},
                 {"IconSel", SignPlace, SignSize, Style::Icon, .material = signInInk},
                 {"Name", {0, -0.09f}, {Tile.x - 0.03f, 0.052f}, Style::Body, name, .shrinks = true},
                 {"Progress",
                  {Tile.x / -2, Tile.y / -2 + 0.015f},
                  {Tile.x, 0.03f},
                  Style::Accent,
                  .anchor = Anchor::MiddleLeft},
                 {"Overlay", {}, Tile, Style::Inset},
                 {"Overlay/Padlock", {}, {0.14f, 0.14f}, Style::Icon, .material = "Icons/Signs/Padlock"}});
  const auto part = [&](std::string_view name) { return tile->Find(name)->Get<Control>(); };
  part("Progress")->SetPlate(Theme::Cream);
  part("GoldPulse/Rays")->SetAlpha(0.35f);
  part("GoldPulse/Rays")->object->Add<MapViewUtility>()->isLadderIcon = true;
  part("Overlay")->SetPlate({0, 0, 0, 0.75f});
  part("Overlay")->takesTouches = true;  // what is locked can't be chosen
  tile->Get<Control>()->layers = {part("BkgSel"), part("Icon"), part("IconSel"), part("Overlay"),
                                  part("Progress")};
  tile->Add<MapViewLadderButton>();
  return tile;
}

Ref<SceneObject> BuildLadderList(const std::string&) {
  const auto list = NewObject();
  Template::Lay(list, {{"", {}, {3.4f, Tile.y + 0.1f}, Style::List}});
  list->SetLocalPosition({0, 0.36f, -0.01f});
  list->Get<ScrollList>()->fingerScrolls = false;  // all are in sight, and a drag turns the page
  return list;
}

// ---- Pages and tabs

constexpr Vector2 Page{2 * HalfWidth, 1.82f};

Ref<SceneObject> BuildPage(int pack) {
  const auto page = NewObject();
  Template::Lay(page, {{"", {}, Page, Style::Cover}});
  if (pack >= 0) page->Add<RangePhoto>()->pack = pack;
  return page;
}

Ref<SceneObject> BuildTab(const std::string& name) {
  constexpr Vector2 Size{0.84f, 0.12f};
  const auto tab = NewObject();
  Template::Lay(
      tab, {{"", {}, Size, Style::QuietButton},
            {"Bkg", {}, Size, Style::Panel},
            {"BkgSel", {}, Size, Style::Accent},
            {"AngleSel", {0, -0.08f}, {0.05f, 0.05f}, Style::Icon, .material = "Materials/Material-Pointer"},
            {"Name", {}, {Size.x - 0.05f, 0.06f}, Style::Body, name, .shrinks = true}});
  const auto part = [&](std::string_view path) { return tab->Find(path)->Get<Control>(); };
  const auto button = tab->Add<MapViewTabButton>();
  button->bkg = part("Bkg"), button->bkgSel = part("BkgSel"), button->angleSel = part("AngleSel");
  const auto control = tab->Get<Control>();
  control->target = button;
  control->operation = "CallDelegate";
  return tab;
}

struct Range {
  std::string_view name, tab;
  int pack;  // none yet
};
constexpr Range Ranges[] = {{"ShootingAlley", "SHOOTING ALLEY", 0},
                            {"Default", "STANDARD RANGE", 1},
                            {"Allied", "ALLIED RANGE", 2},
                            {"ComingSoon", "COMING SOON", -1}};

}  // namespace

void RangePages::Register() {
  for (const Range& range : Ranges) {
    Resources::RegisterTemplate(fmt::format("UI-Prefabs/MapView/MapView-{}", range.name),
                                [range](const std::string&) { return BuildPage(range.pack); });
    Resources::RegisterTemplate(fmt::format("UI-Prefabs/MapView/RangeTabs/MapTab_Range_{}", range.name),
                                [range](const std::string&) { return BuildTab(std::string(range.tab)); });
  }
  Resources::RegisterTemplate("UI-Prefabs/MapView/MapView_LadderIconScroller", BuildLadderList);
  Resources::RegisterTemplate("Icons/MapView/MapIcon-Ladder-*", BuildTile);
}
