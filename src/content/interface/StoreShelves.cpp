/*
 * Registers builders for the store's window, its category niches and its item shelves, under the
 * names by which they are loaded. The builders make frames, labels and empty lists, and the
 * window's parts are handed to its StoreController. What an entry sells is not known while it is
 * built, so CategoryGoods and ShelfGoods wait for their first frame, read the data of the control
 * beside them and then hang the pictures. Widths come from ShelfWidth(), so niches, lists and
 * texts keep in step on a narrow picture.
 */
#include "content/interface/StoreShelves.h"

#include <algorithm>

#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "content/interface/Goods.h"
#include "content/interface/Template.h"
#include "content/pictures/ItemPicture.h"
#include "content/pictures/Niche.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "state/ScreenLists.h"
#include "store/StoreController.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr float InFront = -1.1f;  // of the screen that the window covers
using ScreenGrid::Gap;
constexpr float Window = 1.34f;  // the height at which shelves are seen
constexpr float Margin = 0.09f;  // of texts on a shelf

// From edge to edge, but on a wide picture no wider than usual.
float ShelfWidth() { return 2 * ScreenGrid::Edge * std::min(1.0f, PictureSpread()); }
// Two niches and the Gap between them fill the shelf's width exactly.
Vector2 ChoiceSize() { return {(ShelfWidth() - Gap) / 2, 1.16f}; }
// All of them stand side by side.
float Categories() { return static_cast<float>(ScreenLists::STORECATEGORIES.Length()); }
Vector2 CategorySize() { return {(ShelfWidth() + Gap) / Categories() - Gap, 1.16f}; }

// Goods hang at the left of a shelf, and texts begin beside them.
constexpr float GoodsWidth = 0.92f;
// Goods begin 0.08 from the shelf's left edge and are 0.92 wide, so they end at 1.0; texts begin
// at 1.06, which leaves 0.06 between. The 0.08 is written again in ShelfGoods and BuildOpenItem,
// and all three must change together.
float TextLeft() { return GoodsWidth + 0.14f - ShelfWidth() / 2; }
float TextRight() { return ShelfWidth() / 2 - Margin; }

Ref<ScrollList> BuildShelf(const Ref<SceneObject>& window, std::string_view name, Vector2 place,
                           Vector2 size) {
  const auto list = NewObject(name, window)->Add<ScrollList>();
  // The lists hang on the window itself and not on its Front, so they need the whole depth here,
  // plus 0.02 to lie before the cupboard.
  list->object->SetLocalPosition(Vector3(place, InFront - 0.02f));
  list->SetSize(size);
  return list;
}

// Side is -1 for left and 1 for right, which puts the inner edge half a Gap from the middle. The
// fill is a plain function pointer, so a lambda given for it can't capture anything; that is why
// the niche's width is passed along.
void AddChoice(const Ref<SceneObject>& decision, std::string name, float side, std::string_view text,
               void (*fill)(const Ref<SceneObject>& niche, float width)) {
  const Vector2 size = ChoiceSize();
  const float aside = side * (size.x + Gap) / 2;
  const auto niche = Template::Add(
      decision, {.path = std::move(name), .place = {aside, -0.15f}, .size = size, .style = Style::Button}, 2);
  niche->Get<Control>()->SetPicture(Niche::Of(size));
  fill(niche, size.x);
  Goods::DarkenBoard(niche, {0, -0.3f}, size.x * 0.8f);
  Goods::AddPlate(niche, {0, -0.43f}, {0.78f, 0.15f}, "Name", text);
}

Ref<SceneObject> BuildWindow(const std::string&) {
  const auto window = NewObject();
  window->SetPosition({500, 0, 0});
  const auto store = window->Add<StoreController>();
  const auto front = NewObject("Front", window);
  front->SetLocalPosition({0, 0, InFront});
  // Takes the full spread of the picture, while shelves stop growing at the usual width. At a
  // height of 1.8 around -0.1 it covers -1.0 to 0.8 and leaves the strip above free.
  const Vector2 wall{2 * HalfWidth * PictureSpread(), 1.8f};
  const auto cupboard =
      Template::Add(front, {.path = "Plate", .place = {0, -0.1f}, .size = wall, .style = Style::Panel});
  cupboard->Get<Control>()->SetPicture(Niche::Wall(wall));
  cupboard->Get<Control>()->takesTouches = true;  // nothing behind it can be used
  store->title = Template::Add(front, {.path = "Title", .place = {0, 0.62f}, .style = Style::Title}, 2)
                     ->Get<SpriteText>();

  store->decisionObjectAmmo = NewObject("Decision", front);
  AddChoice(store->decisionObjectAmmo, "Ammunition", -1, "AMMUNITION",
            [](const Ref<SceneObject>& niche, float width) {
              Goods::HangItem(niche, "Ammo_Standard", {0, 0.03f}, {width * 0.74f, 0.66f});
            });
  AddChoice(store->decisionObjectAmmo, "Goods", 1, "GOODS", [](const Ref<SceneObject>& niche, float width) {
    Goods::HangWeapon(niche, "AK47", {0, 0.31f}, {width * 0.85f, 0.4f});
    Goods::HangWeapon(niche, "M870", {0, 0.03f}, {width * 0.85f, 0.22f});
    Goods::HangWeapon(niche, "M9", {width * -0.22f, -0.2f}, {0.42f, 0.21f});
    Goods::HangItem(niche, "ACOG", {width * 0.22f, -0.2f}, {0.36f, 0.22f});
  });

  const Vector2 category = CategorySize();
  // Comes out as ShelfWidth() again, so the whole row of categories fits without scrolling.
  store->categoryScrollList =
      BuildShelf(window, "Categories", {0, -0.16f}, {Categories() * (category.x + Gap) - Gap, category.y});
  store->categoryScrollList->spacing = Gap;
  // Seen from 0.41 down to -0.93, below the title at 0.62.
  store->storeWindowScrollList = BuildShelf(window, "Items", {0, -0.26f}, {ShelfWidth(), Window});
  store->storeWindowScrollList->isVertical = true;
  // Shelves touch each other, unlike the niches of the categories.
  store->storeWindowScrollList->spacing = 0;
  return window;
}

// ---- Categories

// What stands for a kind of goods, once the niche knows which. One without any goods is dark, and says so.
class CategoryGoods final : public Component {
 public:
  void FirstFrame() override {
    // Needs a Control on the same object. Data that is not a string leaves the niche lit and bare.
    const auto category = object->Get<Control>()->data.TryAs<std::string>();
    if (!category) return;
    const Vector2 niche = CategorySize();
    const float width = niche.x * 0.86f;
    if (StoreController::ItemsOf(*category).empty()) {
      // Replaces the lit picture that AddCategory gave the niche.
      object->Get<Control>()->SetPicture(Niche::Of(niche, false));
      return Goods::AddPlate(object, {0, 0.1f}, {width * 0.8f, 0.08f}, "Empty", "EMPTY");
    }
    if (*category == "IndividualGuns") {
      Goods::HangWeapon(object, "AK47", {0, 0.34f}, {width, 0.2f});
      Goods::HangWeapon(object, "460XVR", {0, 0.11f}, {width, 0.2f});
      Goods::HangWeapon(object, "M9", {0, -0.15f}, {width * 0.8f, 0.2f});
    } else if (*category == "Attachments") {
      Goods::HangItem(object, "ACOG", {0, 0.32f}, {width * 0.85f, 0.24f});
      Goods::HangItem(object, "ARSuppressor", {0, 0.08f}, {width * 0.9f, 0.14f});
      Goods::HangItem(object, "FoldingGrip", {0, -0.15f}, {width * 0.7f, 0.24f});
    } else {
      // Every category not named above ends here and is shown by camouflage patterns. They are
      // entries 1, 3 and 5 of the table, which therefore needs at least six, at heights 0.32, 0.1
      // and -0.12.
      for (int i = 0; i < 3; ++i) {
        const auto& pattern = CamouflageTables::CAMOUFLAGES[2 * i + 1]->camoTexture;
        Goods::HangPicture(object, Resources::Load<Texture>("CamouflageTextures/" + pattern),
                           {0, 0.32f - 0.22f * static_cast<float>(i)}, {width * 0.85f, 0.19f});
      }
    }
  }
};

void AddCategory(const Ref<SceneObject>& container, float x) {
  const auto entry = NewObject("Category", container);
  entry->SetLocalPosition({x, 0, 0});
  const auto button = entry->Add<ListButton>();
  const Vector2 size = CategorySize();
  button->SetSize(size);
  button->SetPicture(Niche::Of(size));
  // The niche is 1.16 high, so the plate's centre lies at 0.145 - 0.58 = -0.435, just above the
  // lower edge.
  Goods::AddPlate(entry, {0, 0.145f - size.y / 2}, {size.x - 0.066f, 0.115f}, "control_text");
  entry->Add<CategoryGoods>();
}

Ref<SceneObject> BuildCategories(int count) {
  const auto container = NewObject();
  const Vector2 size = CategorySize();
  // With niches of 0.7 and a Gap of 0.1, two make a step of 0.8 and a width of 1.5, and stand at
  // -0.4 and 0.4; a single one has width 0.7 and stands at 0. The list puts the same Gap between
  // containers, so niches stay evenly spaced across them.
  const float step = size.x + Gap, width = static_cast<float>(count) * step - Gap;
  const auto frame = container->Add<Control>();
  frame->SetSize({width, size.y});
  // The frame is there for its size alone: it is invisible and lets touches through to the niches.
  frame->SetAlpha(0);
  frame->takesTouches = false;
  for (int i = 0; i < count; ++i) AddCategory(container, (size.x - width) / 2 + static_cast<float>(i) * step);
  return container;
}

// ---- Items

// A shelf's goods, once it knows what it sells.
class ShelfGoods final : public Component {
 public:
  void FirstFrame() override {
    const auto shelf = object->Get<Control>();
    const auto item = shelf->data.TryAs<Row<StoreItem>>();
    if (!item) return;
    const float height = shelf->Size().y;
    // Sizes follow the control's own height, so one component serves both kinds of shelf: goods
    // get 0.3 of height on a closed shelf of 0.4, and 0.62 on an open one of 0.72.
    const Vector2 size{GoodsWidth, height - 0.1f}, place{0.08f + (GoodsWidth - shelf->Size().x) / 2, 0.025f};
    Goods::DarkenBoard(object, {place.x, 0.055f - height / 2}, GoodsWidth);
    if ((*item)->typeOfItem == TypeOfItem::Camouflage) {
      const auto& all = CamouflageTables::CAMOUFLAGES;
      // The item is matched to its pattern by nameOfItem, because the texture's name is read from
      // the table's entry.
      const auto pattern =
          std::ranges::find(all, (*item)->nameOfItem, [](const auto& each) { return each->nameOfItem; });
      // An open shelf has a CamouflagePosition in this very place, so no flat picture is hung
      // there. An item missing from the table gets none either, though the board is already
      // darkened.
      if (pattern == all.end() || object->Find("CamouflagePosition")) return;
      Goods::HangPicture(object, Resources::Load<Texture>("CamouflageTextures/" + (*pattern)->camoTexture),
                         place, {size.y * 1.5f, size.y * 0.8f});
    } else if (item->As<Weapon>()) {
      Goods::HangWeapon(object, (*item)->shortNameOfItem, place, size);
    } else if (ItemPicture::IsModelled((*item)->shortNameOfItem, false)) {
      Goods::HangItem(object, (*item)->shortNameOfItem, place, size);
    }
  }
};

// Common to closed and open shelves. The text height is that of both name and price, so they stay
// on one line.
Ref<SceneObject> BuildShelfEntry(float height, float textHeight) {
  const auto entry = NewObject();
  const auto button = entry->Add<ListButton>();
  const Vector2 size{ShelfWidth(), height};
  button->SetSize(size);
  button->SetPicture(Niche::Of(size));
  Template::Add(entry,
                {.path = "control_text",
                 .place = {TextLeft(), textHeight},
                 .size = {0, 0.085f},
                 .style = Style::Heading,
                 .anchor = Anchor::MiddleLeft,
                 .hasShadow = true},
                4);
  Template::Add(entry,
                {.path = "StoreItem-PriceDisplay",
                 .place = {TextRight(), textHeight},
                 .size = {0, 0.08f},
                 .style = Style::Amount,
                 .anchor = Anchor::MiddleRight,
                 .hasShadow = true},
                4);
  // Reads the Control's data and size on its first frame, so it must sit on the same object as the
  // ListButton.
  entry->Add<ShelfGoods>();
  return entry;
}

Ref<SceneObject> BuildItem(const std::string&) { return BuildShelfEntry(0.4f, 0.025f); }

Ref<SceneObject> BuildOpenItem(const std::string&) {
  constexpr float Height = 0.72f;
  constexpr Vector2 Buy{0.56f, 0.17f};
  // The taller shelf moves name and price up to 0.22, which makes room for the description at 0.02
  // and the button at -0.18.
  const auto entry = BuildShelfEntry(Height, 0.22f);
  Template::Add(entry,
                {.path = "StoreItem-Description",
                 .place = {TextLeft(), 0.02f},
                 .size = {TextRight() - TextLeft(), 0.055f},
                 .style = Style::Body,
                 .anchor = Anchor::MiddleLeft,
                 .hasShadow = true},
                4);
  Template::Add(entry,
                {.path = "StoreItem-UnlockButton",
                 .place = {TextRight() - Buy.x / 2, -0.18f},
                 .size = Buy,
                 .style = Style::MainButton,
                 .text = "BUY"},
                4);
  // Made for every open shelf, whatever it sells, and left empty here. ShelfGoods looks it up by
  // this name, and its x is the middle of the goods' space there.
  const auto camouflage = NewObject("CamouflagePosition", entry);
  camouflage->SetLocalPosition({0.08f + (GoodsWidth - ShelfWidth()) / 2, 0.04f, -0.01f});
  return entry;
}

Ref<SceneObject> BuildWayBack(const std::string&) {
  const auto entry = NewObject();
  // As wide as the shelves but given no picture, so it shows as text while the full width can be
  // pressed.
  entry->Add<ListButton>()->SetSize({ShelfWidth(), 0.15f});
  Template::Add(entry, {.path = "control_text", .size = {0, 0.07f}, .style = Style::Heading}, 2);
  entry->Get<Control>()->SetText("« BACK");
  return entry;
}

}  // namespace

void StoreShelves::Register() {
  // These names must match the paths that are loaded, and must be registered before the first of
  // those loads. The builders measure the picture when they run, not here.
  Resources::RegisterTemplate("UI-Prefabs/StoreWindowPrefab", BuildWindow);
  Resources::RegisterTemplate("Icons/Store/StoreCategory-DualContainer",
                              [](const std::string&) { return BuildCategories(2); });
  Resources::RegisterTemplate("Icons/Store/StoreCategory-DualContainer-Single",
                              [](const std::string&) { return BuildCategories(1); });
  Resources::RegisterTemplate("Icons/Store/StoreItem-Compact-Generic", BuildItem);
  Resources::RegisterTemplate("Icons/Store/StoreItem-Expanded-Generic", BuildOpenItem);
  Resources::RegisterTemplate("Icons/Store/StoreItem-Back", BuildWayBack);
}
