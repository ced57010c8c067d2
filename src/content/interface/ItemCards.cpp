/*
 * Makes a card for an item, a paint, a training or a kind of item when a resource path asks for
 * it. Register ties path patterns to builders; four of them read the item or kind from the path's
 * end and return nullptr for one they don't know, before any object exists. A card starts as a
 * plate with a text from BuildCard, then takes a picture or a texture, then its overlays. The
 * overlays are named children, built side by side; choosing which of them fits the item's state
 * isn't done here.
 */
#include "content/interface/ItemCards.h"

#include <algorithm>

#include "catalogue/CamouflageTables.h"
#include "content/interface/CardRibbon.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/pictures/ItemPicture.h"
#include "engine/object/World.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

namespace {

using Template::Add;

using Anchor = TextStyle::Anchor;

// Places on a card count from its middle, so its upper and lower edges are at 0.25 and -0.25. The
// heights below fit that: a name's strip, 0.09 high around 0.205, ends at 0.25, and the price bar,
// 0.08 high around -0.21, ends at -0.25. Whoever changes the card's height has to move both.
constexpr Vector2 Card{0.46f, 0.5f};
constexpr float NameHeight = 0.205f, PriceHeight = -0.21f;

// The picture is the card's own: where nothing else of it is shown, the item still is.
Ref<SceneObject> BuildCard(Vector2 size, std::string_view text, float textHeight, float letters) {
  const auto card = NewObject();
  const auto button = card->Add<ListButton>();
  button->SetSize(size);
  button->SetPlate(Theme::Slate);
  button->roundsPicture = true;
  // The text leaves 0.02 free on either side and shrinks, so a long name stays on one line.
  // BuildLockedPoint turns the shrinking off again.
  Add(card,
      {.path = "control_text",
       .place = {0, textHeight},
       .size = {size.x - 0.04f, letters},
       .style = Style::Body,
       .text = text,
       .shrinks = true},
      2);
  return card;
}

// Pass the same isMount that IsModelled was asked with: false for an attachment, true for a mount.
void AddPicture(const Ref<SceneObject>& card, std::string_view item, bool isMount) {
  const auto picture = card->Add<ItemPicture>();
  picture->item = item;
  picture->isMount = isMount;
}

// ---- What an item's state puts over its card

Ref<SceneObject> AddPriceBar(const Ref<SceneObject>& overlay, int layer = 1) {
  return Add(
      overlay,
      {.path = "yellow_bar", .place = {0, PriceHeight}, .size = {Card.x, 0.08f}, .style = Style::Strip},
      layer);
}

void AddStates(const Ref<SceneObject>& card) {
  const auto purchase = Add(card, {.path = "Purchase_Overlay", .style = Style::Point}, 3);
  Add(AddPriceBar(purchase),
      {.path = "or_text", .place = {0.025f, 0}, .size = {0, 0.04f}, .style = Style::Small, .text = "or"}, 2);
  // Two prices share the bar, with the word between them. A paint has one price, which
  // BuildCamouflage puts at -0.09 instead.
  CardRibbon::AddPrice(purchase, "cash", {-0.19f, PriceHeight}, 0.05f);
  CardRibbon::AddPrice(purchase, "coin", {0.09f, PriceHeight}, 0.05f);
  Add(purchase, {.path = "plane_icon",
                 .place = {Card.x / 2 - 0.055f, 0.13f},
                 .size = {0.08f, 0.08f},
                 .style = Style::Icon,
                 .material = "Materials/Material-DeliveryPlane"});
}

void AddLock(const Ref<SceneObject>& card) {
  const auto locked = Add(card, {.path = "Locked_Overlay", .style = Style::Point}, 3);
  Add(locked, {.path = "Shade", .size = Card, .style = Style::Inset});
  Add(locked,
      {.path = "Padlock", .size = {0.16f, 0.16f}, .style = Style::Icon, .material = "Icons/Signs/Padlock"},
      2);
}

// The frame is four bars laid inside the card's edges. With a width of 0.012 the upper one stands
// at (0.5 - 0.012) / 2 = 0.244 and so ends at 0.25, flush with the card. Its layer, 8, is beyond
// the 3 and 4 of the other overlays, so that they don't cover the frame. It is returned so that
// more can be hung below it.
Ref<SceneObject> AddSelection(const Ref<SceneObject>& card) {
  constexpr float Width = 0.012f;
  const auto selected = Add(card, {.path = "Selected_Overlay", .style = Style::Point}, 8);
  for (const float side : {-1.0f, 1.0f}) {
    Add(selected, {.path = "Edge",
                   .place = {0, side * (Card.y - Width) / 2},
                   .size = {Card.x, Width},
                   .style = Style::Accent});
    Add(selected, {.path = "Side",
                   .place = {side * (Card.x - Width) / 2, 0},
                   .size = {Width, Card.y},
                   .style = Style::Accent});
  }
  return selected;
}

// What else has a preview is bought and mounted by its button. A paint's card says what the next tap does.
void AddSelectionOfPaint(const Ref<SceneObject>& card) {
  // The plate reaches from -0.17 to -0.09 and so rests on the price bar's upper edge without
  // covering the price.
  const auto plate =
      Add(AddSelection(card),
          {.path = "NextTap", .place = {0, -0.13f}, .size = {Card.x, 0.08f}, .style = Style::Strip});
  // The card's own text has this name too. This one lies below NextTap, so the path has to tell
  // them apart.
  Add(plate,
      {.path = "control_text", .size = {Card.x - 0.04f, 0.045f}, .style = Style::Amount, .shrinks = true});
}

Ref<SceneObject> BuildItemCard(std::string_view text = "") {
  const auto card = BuildCard(Card, text, NameHeight, 0.05f);
  AddStates(card);
  AddLock(card);
  AddSelection(card);
  return card;
}

// ---- Cards of items

// The path's last part without its kind: "ACOG" of "AttachmentIcon-ACOG".
std::string ItemOf(const std::string& path) { return path.substr(path.find("Icon-") + 5); }

Ref<SceneObject> BuildAttachment(const std::string& path) {
  std::string item = ItemOf(path);
  std::string more;  // rounds in a weapon's own magazine, or which of its barrels
  // What follows the last underscore goes on the card, and the rest names the model:
  // NativePlus_556_10 gives "+10" and NativePlus_556. The text has to be taken before the item is
  // cut, because the cut removes it.
  if (item.starts_with("NativePlus_")) {
    const size_t end = item.rfind('_');
    more = "+" + item.substr(end + 1);
    item.resize(end);
  } else if (item.starts_with("BarrelLevel")) {
    // Here the item keeps its number: BarrelLevel2 shows "2" and is still looked up as
    // BarrelLevel2. One character is read, so a level has one digit.
    more = item.back();
  }
  // Asked with the shortened name, and before the card is made, so that a refusal leaves no object
  // behind.
  if (!ItemPicture::IsModelled(item, false)) return nullptr;
  const auto card = BuildItemCard(item == "Native" ? "ORIGINAL PART" : "");
  AddPicture(card, item, false);
  if (!more.empty()) {
    Add(card,
        {.path = "Plus",
         .place = {-Card.x / 2 + 0.03f, 0.12f},
         .size = {0, 0.075f},
         .style = Style::Amount,
         .text = more,
         .anchor = Anchor::MiddleLeft},
        2);
  }
  return card;
}

Ref<SceneObject> BuildUpgrade(const std::string& path) {
  const std::string item = ItemOf(path);
  if (!ItemPicture::IsModelled(item, true)) return nullptr;
  const auto card = BuildItemCard();
  AddPicture(card, item, true);
  return card;
}

// A mount point that isn't unlocked yet. Its text takes several lines.
Ref<SceneObject> BuildLockedPoint(const std::string&) {
  const auto card = BuildCard(Card, "", -0.09f, 0.044f);
  // BuildCard made the text shrink onto one line. This style is a copy, so the change counts only
  // once SetStyle hands it back.
  const auto text = card->Get<Control>()->TextSprite();
  TextStyle style = text->Style();
  style.shrinks = false;
  text->SetStyle(style);
  Add(card, {.path = "Padlock",
             .place = {0, 0.13f},
             .size = {0.15f, 0.15f},
             .style = Style::Icon,
             .material = "Icons/Signs/Padlock"});
  AddSelection(card);
  return card;
}

// Its pattern is the whole card. Only prize money buys one.
Ref<SceneObject> BuildCamouflage(const std::string& path) {
  const std::string texture = ItemOf(path);
  const auto& all = CamouflageTables::CAMOUFLAGES;
  // The path carries the texture's name while the card shows the item's, so the row is found by
  // its texture.
  const auto row = std::ranges::find(all, texture, [](const auto& each) { return each->camoTexture; });
  if (row == all.end()) return nullptr;
  const auto card = BuildCard(Card, (*row)->nameOfItem, NameHeight, 0.05f);
  card->Get<Control>()->SetPicture(Resources::Load<Texture>("CamouflageTextures/" + texture));
  Add(card, {.path = "Name", .place = {0, NameHeight}, .size = {Card.x, 0.09f}, .style = Style::Strip});
  const auto purchase = Add(card, {.path = "Purchase_Overlay", .style = Style::Point}, 3);
  AddPriceBar(purchase);
  CardRibbon::AddPrice(purchase, "cash", {-0.09f, PriceHeight}, 0.05f);
  AddSelectionOfPaint(card);
  return card;
}

Ref<SceneObject> BuildNoCamouflage(const std::string&) {
  // This card has neither a Purchase_Overlay nor a Locked_Overlay, so code that switches those
  // can't count on finding them here.
  const auto card = BuildCard(Card, "NO PAINT", NameHeight, 0.05f);
  AddPicture(card, "Native", false);
  AddSelectionOfPaint(card);
  return card;
}

// ---- Cards of training, which has no picture

Ref<SceneObject> BuildGeneric(const std::string&) {
  const auto card = BuildItemCard();
  Add(card, {.path = "type_text", .place = {0, 0.12f}, .size = {Card.x, 0.05f}, .style = Style::Small});
  Add(card, {.path = "level_text", .place = {0, -0.12f}, .size = {Card.x, 0.05f}, .style = Style::Small});
  // Layer 4 puts this over the price and the lock, both in 3, and under the selection in 8.
  const auto training = Add(card, {.path = "Training_Overlay", .style = Style::Point}, 4);
  const auto button = training->Add<Button>();
  button->SetSize(Card);
  button->SetAlpha(0);
  button->showsUse = false;  // a tap on it does nothing
  Add(training, {.path = "darkening", .size = Card, .style = Style::Inset});
  // One layer further forward than usual, because the darkening is as large as the card and would
  // lie over the bar too. The texts go further still, to 3.
  AddPriceBar(training, 2);
  const auto text = [&](std::string name, float height, Style style, float letters) {
    Add(training,
        {.path = std::move(name), .place = {0, height}, .size = {Card.x - 0.04f, letters}, .style = style},
        3);
  };
  // It reaches from 0.045 to 0.225, across the places of the title and the percentage, so it isn't
  // meant to be seen together with them.
  Add(training,
      {.path = "Sign",  // where the card tells less
       .place = {0, 0.135f},
       .size = {0.18f, 0.18f},
       .style = Style::Icon,
       .isHidden = true,
       .material = "Icons/Signs/Marksman"},
      3);
  text("Title_Detail", 0.2f, Style::Heading, 0.06f);
  text("Training_PercentageText", 0.1f, Style::Amount, 0.09f);
  text("Training_DescriptionText", -0.08f, Style::Small, 0.042f);
  return card;
}

// ---- Cards of kinds

constexpr struct Kind {
  // The name has to equal what follows the last underscore of the path. The item goes to
  // AddPicture without being checked by IsModelled, so a new row needs an item that has a model,
  // and isMount set to match.
  std::string_view name, text, item;  // whose picture stands for the kind
  bool isMount = false;
} Kinds[] = {
    {"Upgrades", "TRAINING", ""},
    {"Ammo", "AMMUNITION", "Ammo_Standard"},
    {"Magazines", "MAGAZINES", "NativePlus_556"},
    {"Accessories", "ACCESSORIES", "FoldingGrip"},
    {"Scopes", "SIGHTS", "ACOG"},
    {"Warsaw", "SIDE MOUNT", "PSO1", true},
    {"Barrel", "MUZZLE", "ARSuppressor"},
    {"Stocks", "STOCKS", "ARStock"},
    {"Modpoint", "MOD POINT", "TriGrooved", true},
    {"Camo", "PAINT", ""},
};

// All of them stand side by side on every picture.
Vector2 SizeOfKind() {
  constexpr float Height = 0.34f;
  constexpr auto Shown = static_cast<float>(std::size(Kinds));
  using ScreenGrid::Edge, ScreenGrid::Gap;
  // The cards and the gaps between them fill the row exactly: ten cards of this width and nine
  // gaps add up to 2 * Edge * PictureSpread(). Another row in Kinds makes all the cards narrower.
  return {(2 * Edge * PictureSpread() + Gap) / Shown - Gap, Height};
}

Ref<SceneObject> BuildCategory(const std::string& path) {
  const std::string name = path.substr(path.rfind('_') + 1);
  // Attach_Category_Icon_Scopes, for example, leaves "Scopes" and finds the row of the sights.
  const auto kind = std::ranges::find(Kinds, name, &Kind::name);
  if (kind == std::end(Kinds)) return nullptr;
  const Vector2 size = SizeOfKind();
  const auto card = BuildCard(size, kind->text, -0.13f, 0.045f);
  if (!kind->item.empty()) {
    AddPicture(card, kind->item, kind->isMount);
  } else if (name == "Camo") {
    card->Get<Control>()->SetPicture(Resources::Load<Texture>("CamouflageTextures/Camouflage_2"));
    Add(card, {.path = "Name", .place = {0, -0.13f}, .size = {size.x, 0.08f}, .style = Style::Strip});
  } else {
    Add(card, {.path = "Sign",
               .place = {0, 0.03f},
               .size = {0.17f, 0.17f},
               .style = Style::Icon,
               .material = "Icons/Signs/Marksman"});
  }
  return card;
}

}  // namespace

void ItemCards::Register() {
  Resources::RegisterTemplate("Icons/AttachmentRibbon/AttachmentIcon-*", BuildAttachment);
  // LockedGeneric and Generic also fit the pattern with the star, as "none" does among the paints.
  // The exact names are registered ahead of their pattern; keep that order.
  Resources::RegisterTemplate("Icons/UpgradeRibbon/UpgradeIcon-LockedGeneric", BuildLockedPoint);
  Resources::RegisterTemplate("Icons/UpgradeRibbon/UpgradeIcon-Generic", BuildGeneric);
  Resources::RegisterTemplate("Icons/UpgradeRibbon/UpgradeIcon-*", BuildUpgrade);
  Resources::RegisterTemplate("Icons/CamouflageRibbon/CamouflageIcon-none", BuildNoCamouflage);
  Resources::RegisterTemplate("Icons/CamouflageRibbon/CamouflageIcon-*", BuildCamouflage);
  Resources::RegisterTemplate("Icons/SimulatorModify/Attach_Category_Icon_*", BuildCategory);
}
