#include "content/map/RangePages.h"

#include <numbers>

#include "catalogue/RangePacks.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/map/RangePhoto.h"
#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollList.h"
#include "events/MapViewLadderButton.h"
#include "events/MapViewTabButton.h"
#include "events/MapViewUtility.h"

namespace {

using Anchor = TextStyle::Anchor;

// What the path says after the last "-" or "_".
std::string LastWord(const std::string& path) { return path.substr(path.find_last_of("-_") + 1); }

std::string InCapitals(std::string text) {
  std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::toupper(letter); });
  return text;
}

constexpr Vector2 Page{2 * HalfWidth, 2};

// ---- Ladders

// A tutorial points at the competition, the last one, from above: at (0.67, -0.63) on every picture.
constexpr float Left = -1.7f, LaddersY = -0.805f;
constexpr Vector2 Ladders{2.72f, 0.33f};
constexpr Vector2 Tile{Ladders.x / 6, Ladders.y};

Ref<SceneObject> BuildTile(const std::string& path) {
  const std::string kind = LastWord(path), sign = "Icons/Signs/" + kind;
  if (!Resources::Has<Material>(sign)) return nullptr;
  const std::string name = InCapitals(kind);
  constexpr Vector2 SignPlace{0, 0.05f};
  constexpr std::string_view LongArms[] = {"Assault", "Shotgun", "Rifle", "SMG"};  // fill half their pictures
  const float size = std::ranges::find(LongArms, kind) == std::end(LongArms) ? 0.19f : 0.34f;
  const Vector2 signSize(std::min(size / 0.75f, Tile.x - 0.04f), size);
  const auto tile = NewObject();
  tile->Add<ListButton>();
  Template::Lay(tile,
                {{"", {}, Tile, Style::QuietButton},
                 {"BkgSel", {}, Tile, Style::Chosen},
                 {"GoldPulse", SignPlace},
                 {"GoldPulse/Rays", SignPlace, {0.4f, 0.24f}, Style::Icon, .material = "Icons/Signs/Rays"},
                 {"Icon", SignPlace, signSize, Style::Icon, .material = sign},
                 {"IconSel", SignPlace, signSize, Style::Icon, .material = sign},
                 {"Name", {0, -0.09f}, {Tile.x - 0.03f, 0.052f}, Style::Body, name, .shrinks = true},
                 {"Groove", {0, Tile.y / -2 + 0.015f}, {Tile.x, 0.03f}, Style::Inset},
                 {"Progress",
                  {Tile.x / -2, Tile.y / -2 + 0.015f},
                  {Tile.x, 0.03f},
                  Style::Accent,
                  .anchor = Anchor::MiddleLeft},
                 {"Overlay", {}, Tile, Style::Inset},
                 {"Overlay/Padlock", {}, {0.14f, 0.14f}, Style::Icon, .material = "Icons/Signs/Padlock"}});
  const auto part = [&](std::string_view name) { return tile->Find(name)->Get<Control>(); };
  part("Progress")->SetPlate(Theme::Cream);
  part("GoldPulse/Rays")->SetAlpha(0.25f);
  part("GoldPulse/Rays")->object->Add<MapViewUtility>()->isLadderIcon = true;
  part("Overlay")->SetPlate({0, 0, 0, 0.75f});
  tile->Get<Control>()->layers = {part("BkgSel"), part("Icon"), part("IconSel"), part("Overlay"),
                                  part("Progress")};
  tile->Add<MapViewLadderButton>();
  return tile;
}

Ref<SceneObject> BuildLadderList(const std::string&) {
  const auto list = NewObject();
  Template::Lay(list, {{"", {}, Ladders, Style::List}});
  list->SetLocalPosition({(Left + Ladders.x / 2) * PictureSpread(), LaddersY, -0.01f});
  list->Get<ScrollList>()->fingerScrolls = false;  // all are in sight, and a drag turns the page
  return list;
}

// ---- Pages and tabs

Ref<SceneObject> BuildRange(int pack) {
  const auto page = NewObject();
  Template::Lay(page, {{"", {}, Page, Style::Cover}});
  page->Get<Control>()->SetColour({0.75f, 0.75f, 0.75f, 1});  // so that the texts before it can be read
  page->Add<RangePhoto>()->pack = pack;
  return page;
}

// Barriers: the builders are still at work.
Ref<SceneObject> BuildComingSoon(const std::string&) {
  constexpr float Stripe = 0.16f;
  constexpr Vector2 Beam{Page.x, 0.11f};
  Canvas canvas(-Beam / 2.0f, Beam / 2.0f, 240);
  canvas.Fill(Canvas::Box({0, 0}, Beam), Theme::Brass);
  canvas.Fill(
      [](Vector2 point) {
        const float fromMiddle = std::abs(std::remainder(point.x - point.y, 2 * Stripe));
        return (Stripe / 2 - fromMiddle) / std::numbers::sqrt2_v<float>;
      },
      Theme::Ink);
  const auto painted = canvas.ToTexture();
  const auto page = NewObject();
  Template::Lay(page, {{"", {}, Page, Style::Cover},
                       {"Upper beam", {0, 0.39f}, Beam, Style::Icon},
                       {"Lower beam", {0, -0.19f}, Beam, Style::Icon}});
  page->Get<Control>()->SetPlate(Theme::Steel);
  for (const auto& beam : page->Children()) beam->Get<Control>()->SetPicture(painted);
  return page;
}

// Notices point at two tabs from below on every picture: at x = -1.11 for the alley, the first one, and at
// -0.4 for the allied range, the third, which begins a little before that.
Vector2 TabSize() {
  constexpr float Third = -0.46f;
  return {(Third / PictureSpread() - Left) / 2 - 0.01f, 0.12f};
}

Ref<SceneObject> BuildTab(std::string_view name) {
  const Vector2 size = TabSize();
  const auto tab = NewObject();
  Template::Lay(
      tab, {{"", {}, size, Style::QuietButton},
            {"Bkg", {}, size, Style::Sign},
            {"BkgSel", {}, size, Style::Chosen},
            {"AngleSel", {0, -0.08f}, {0.05f, 0.05f}, Style::Icon, .material = "Materials/Material-Pointer"},
            {"Name", {}, {size.x - 0.05f, 0.75f * ButtonTextHeight()}, Style::Body, name, .shrinks = true},
            {"Overlay", {}, size, Style::Inset}});
  const auto part = [&](std::string_view path) { return tab->Find(path)->Get<Control>(); };
  part("Overlay")->SetPlate({0, 0, 0, 0.75f});
  const auto button = tab->Add<MapViewTabButton>();
  button->bkg = part("Bkg"), button->bkgSel = part("BkgSel"), button->angleSel = part("AngleSel");
  const auto control = tab->Get<Control>();
  control->target = button;
  control->operation = "CallDelegate";
  return tab;
}

void AddTab(std::string_view range, std::string_view name) {
  Resources::RegisterTemplate(fmt::format("UI-Prefabs/MapView/RangeTabs/MapTab_Range_{}", range),
                              [name](const std::string&) { return BuildTab(name); });
}

}  // namespace

Vector2 RangePages::TabsSize() { return {4 * (TabSize().x + 0.015f), 0.2f}; }
Vector2 RangePages::TabsPlace() { return {Left + TabsSize().x / 2, 0.725f}; }

void RangePages::Register() {
  constexpr std::string_view Tabs[] = {"SHOOTING ALLEY", "STANDARD RANGE", "ALLIED RANGE"};
  for (size_t pack = 0; pack < std::size(Tabs); ++pack) {
    const std::string& range = RangePacks::rangePrefix[pack];
    Resources::RegisterTemplate("UI-Prefabs/MapView/MapView-" + range,
                                [pack](const std::string&) { return BuildRange(static_cast<int>(pack)); });
    AddTab(range, Tabs[pack]);
  }
  Resources::RegisterTemplate("UI-Prefabs/MapView/MapView-ComingSoon", BuildComingSoon);
  AddTab("ComingSoon", "COMING SOON");
  Resources::RegisterTemplate("UI-Prefabs/MapView/MapView_LadderIconScroller", BuildLadderList);
  Resources::RegisterTemplate("Icons/MapView/MapIcon-Ladder-*", BuildTile);
}
