#include "content/interface/StoreShelves.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "store/StoreController.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr float InFront = -1.1f;  // of the screen that the window covers
constexpr Vector2 Shelf{2.4f, 1.34f};
constexpr float Margin = 0.06f, Left = Margin - Shelf.x / 2, Right = -Left;

Ref<ScrollList> BuildShelf(const Ref<SceneObject>& window, std::string_view name) {
  const auto list = NewObject(name, window)->Add<ScrollList>();
  list->object->SetLocalPosition({0, -0.26f, InFront - 0.02f});
  list->isVertical = true;
  list->spacing = 0.02f;
  list->SetSize(Shelf);
  return list;
}

Ref<SceneObject> BuildWindow(const std::string&) {
  const auto window = NewObject();
  window->SetPosition({500, 0, 0});
  const auto store = window->Add<StoreController>();
  const auto front = NewObject("Front", window);
  front->SetLocalPosition({0, 0, InFront});
  const auto plate = Template::Add(front, {.path = "Plate",
                                           .place = {0, -0.1f},
                                           .size = {2 * HalfWidth * PictureSpread(), 1.8f},
                                           .style = Style::Panel});
  plate->Get<Control>()->SetPlate(Theme::Ink);
  plate->Get<Control>()->takesTouches = true;  // nothing behind it can be used
  store->title = Template::Add(front, {.path = "Title", .place = {0, 0.58f}, .style = Style::Title}, 2)
                     ->Get<SpriteText>();

  store->decisionObjectAmmo = NewObject("Decision", front);
  const auto choice = [&](std::string name, float x, Style style, std::string_view text) {
    Template::Add(
        store->decisionObjectAmmo,
        {.path = std::move(name), .place = {x, -0.1f}, .size = {1.1f, 0.5f}, .style = style, .text = text},
        2);
  };
  choice("Ammunition", -0.6f, Style::MainButton, "AMMUNITION");
  choice("Goods", 0.6f, Style::Button, "GOODS");
  store->categoryScrollList = BuildShelf(window, "Categories");
  store->storeWindowScrollList = BuildShelf(window, "Items");
  return window;
}

// ---- Entries

Ref<SceneObject> BuildEntry(float height, float textPlace, Anchor anchor = Anchor::MiddleLeft) {
  const auto entry = NewObject();
  entry->Add<ListButton>()->SetSize({Shelf.x, height});
  Template::Add(entry,
                {.path = "control_text",
                 .place = {anchor == Anchor::MiddleLeft ? Left : 0, textPlace},
                 .size = {0, 0.07f},
                 .style = Style::Heading,
                 .anchor = anchor},
                2);
  return entry;
}

void AddPrice(const Ref<SceneObject>& entry, float y) {
  Template::Add(entry,
                {.path = "StoreItem-PriceDisplay",
                 .place = {Right, y},
                 .size = {0, 0.07f},
                 .style = Style::Amount,
                 .anchor = Anchor::MiddleRight},
                2);
}

Ref<SceneObject> BuildCategory(const std::string&) { return BuildEntry(0.17f, 0); }

Ref<SceneObject> BuildItem(const std::string&) {
  const auto entry = BuildEntry(0.14f, 0);
  AddPrice(entry, 0);
  return entry;
}

Ref<SceneObject> BuildOpenItem(const std::string&) {
  constexpr float Top = 0.2f;
  const auto entry = BuildEntry(0.54f, Top);
  entry->Get<Control>()->SetPlate(Theme::Slate);
  AddPrice(entry, Top);
  Template::Add(entry,
                {.path = "StoreItem-Description",
                 .place = {Left, 0},
                 .size = {1.5f, 0.048f},
                 .style = Style::Body,
                 .anchor = Anchor::MiddleLeft},
                2);
  Template::Add(entry,
                {.path = "StoreItem-UnlockButton",
                 .place = {Right - 0.28f, -0.12f},
                 .size = {0.56f, 0.18f},
                 .style = Style::MainButton,
                 .text = "BUY"},
                2);
  const auto camouflage = NewObject("CamouflagePosition", entry);
  camouflage->SetLocalPosition({0.3f, 0, -0.01f});
  camouflage->SetLocalScale(One * 0.85f);
  return entry;
}

Ref<SceneObject> BuildWayBack(const std::string&) {
  const auto entry = BuildEntry(0.14f, 0, Anchor::MiddleCentre);
  entry->Get<Control>()->SetText("« BACK");
  return entry;
}

}  // namespace

void StoreShelves::Register() {
  Resources::RegisterTemplate("UI-Prefabs/StoreWindowPrefab", BuildWindow);
  Resources::RegisterTemplate("Icons/Store/StoreCategory", BuildCategory);
  Resources::RegisterTemplate("Icons/Store/StoreItem-Compact-Generic", BuildItem);
  Resources::RegisterTemplate("Icons/Store/StoreItem-Expanded-Generic", BuildOpenItem);
  Resources::RegisterTemplate("Icons/Store/StoreItem-Back", BuildWayBack);
}
