/*
 * Builds interface objects in code and registers their builders under resource paths. Cards,
 * badges and the countdown are small trees put together with Template::Add. The lists grow in
 * steps: BuildWindow makes the frame with a list and a close button, BuildRibbon puts a
 * ScrollListController on it, and the weapon ribbon adds a ground and the ratings. The results
 * window takes the bare frame and adds ResultsDetails instead. Later steps look up what earlier
 * ones made by name or type, so the order of building and names such as USP_ScreenBottomAlign have
 * to agree between them.
 */
#include "content/interface/WeaponRibbon.h"

#include "content/interface/CardRibbon.h"
#include "content/interface/StatBars.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/pictures/WeaponPicture.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "events/ResultsDetails.h"
#include "screens/controls/NewIcons.h"
#include "screens/controls/TimerController.h"
#include "state/MenuDriver.h"
#include "store/ScrollListController.h"

namespace {

using Template::Add;

using Anchor = TextStyle::Anchor;

constexpr Vector2 Card{0.6f, 0.62f};  // of a weapon
constexpr Vector2 RibbonPlace{500, -0.64f};
constexpr float InFront = -1.1f;  // of the menus' buttons, which the ribbon covers

// ---- Cards

Ref<SceneObject> BuildCard(Vector2 size) {
  const auto card = NewObject();
  const auto button = card->Add<ListButton>();
  button->SetSize(size);
  // The title keeps 0.065 from the upper edge whatever the size: y is 0.245 on a weapon card 0.62
  // high and 0.085 on a pack card 0.3 high.
  Add(card,
      {.path = "control_text",
       .place = {0, size.y / 2 - 0.065f},
       .size = {size.x - 0.06f, 0.056f},
       .style = Style::Heading,
       .shrinks = true},
      4);
  return card;
}

// The prices and EquipText share the height -0.2177, so the two overlays would run into each other
// if both showed at once. The height of NextTap is left to the caller because a weapon card has
// its picture in the middle and the mode card its title.
void AddOverlays(const Ref<SceneObject>& card, float nextTapY) {
  const auto purchase = Add(card, {.path = "Purchase_Overlay", .style = Style::Point}, 4);
  Add(purchase,
      {.path = "plane_Icon", .size = {0.07f, 0.07f}, .material = "Materials/Material-DeliveryPlane"});
  CardRibbon::AddPrice(purchase, "cash", {-0.085f, -0.2177f}, 0.06f);
  CardRibbon::AddPrice(purchase, "coin", {0.145f, -0.2177f}, 0.06f);

  const auto selection = Add(card, {.path = "Selected_Overlay", .style = Style::Point}, 1);
  Add(selection, {.path = "Plate", .size = Card, .style = Style::Chosen}, 0);  // behind the picture
  Add(selection, {.path = "EquipText", .place = {0, -0.2177f}, .size = {0, 0.05f}, .style = Style::Amount},
      3);
  Add(selection, {.path = "NextTap", .place = {0, nextTapY}, .size = {0, 0.05f}, .style = Style::Amount}, 3);
}

Ref<SceneObject> BuildWeaponCard(const std::string& path) {
  // What follows the last hyphen is the weapon: "Icons/GunRibbon/GunIcon-X" gives "X". A weapon's
  // name can therefore hold no hyphen itself. In a path without one, npos + 1 wraps round to 0 and
  // the whole path is taken.
  const std::string weapon = path.substr(path.find_last_of('-') + 1);
  const auto card = BuildCard(Card);
  const auto picture = Add(card, {.path = "Picture", .place = {0, 0.02f}, .style = Style::Point}, 2);
  const auto portrait = picture->Add<Control>();
  // The picture lies in front of the card's button, which is the one that has to get the touch.
  portrait->takesTouches = false;
  portrait->SetAlpha(0);
  portrait->SetSize({Card.x - 0.05f, 0.34f});
  const auto subject = picture->Add<WeaponPicture>();
  subject->weapon = weapon;
  subject->isPlayers = true;
  AddOverlays(card, -0.155f);
  return card;
}

// Changes between the player's weapons and those that are for sale.
Ref<SceneObject> BuildModeCard(const std::string&) {
  const auto card = BuildCard(Card);
  card->Get<Control>()->SetPlate(Theme::Slate);
  const auto text = card->Find("control_text");
  // With no picture to make room for, the title moves from 0.245 down to the card's middle.
  text->SetLocalPosition(WithY(text->LocalPosition(), 0));
  AddOverlays(card, -0.1f);
  return card;
}

Ref<SceneObject> BuildPackCard(const std::string& path) {
  const bool isAllied = path.ends_with("02_Allied");
  const auto card = BuildCard({0.9f, 0.3f});
  // A path that ends in neither 02_Allied nor 00_Free falls through to the standard title, so a
  // further kind of pack needs a branch here.
  card->Get<Control>()->SetText(isAllied                    ? "ALLIED PACK"
                                : path.ends_with("00_Free") ? "ALLEY PACK"
                                                            : "STANDARD PACK");
  return card;
}

Ref<SceneObject> BuildFigure(const std::string&) {
  const auto row = NewObject();
  // The list in BuildResultsWindow is 1.7 wide too; the two widths belong together.
  Theme::Dress(row, {.size = {1.7f, 0.1f}, .style = Style::Strip});
  // The texts are anchored at their outer ends, 0.05 inside the strip's edges at -0.85 and 0.85,
  // so longer ones grow towards the middle and not over the edge.
  Add(row, {.path = "control_text", .place = {-0.8f, 0}, .style = Style::Body, .anchor = Anchor::MiddleLeft});
  Add(row, {.path = "StatAmount", .place = {0.8f, 0}, .style = Style::Amount, .anchor = Anchor::MiddleRight});
  return row;
}

// ---- Marks on cards

Ref<SceneObject> BuildSaleBadge(const std::string&) {
  const auto badge = NewObject();
  Theme::Dress(badge, {.size = {0.17f, 0.07f}, .style = Style::Accent, .text = "SALE"});
  return badge;
}

Ref<SceneObject> BuildNewBadge(const std::string&) {
  const auto badge = NewObject();
  // The handler sits on the badge and gets the label as a child, so hiding the label leaves the
  // handler's own object alone.
  badge->Add<NewIconHandler>()->newIcon =
      Add(badge, {.path = "Icon", .size = {0.15f, 0.07f}, .style = Style::Accent, .text = "NEW"});
  return badge;
}

Ref<SceneObject> BuildArrivalBadge(const std::string&) {
  const auto badge = NewObject();
  const auto controller = badge->Add<NewIconController>();
  const auto plane = [&](std::string_view name, Vector2 place) {
    return Add(badge, {.path = std::string(name),
                       .place = place,
                       .size = {0.12f, 0.12f},
                       .material = "Materials/Material-DeliveryPlane"});
  };
  // The three fields stand for item, weapon and category in this order; mixing them up would put
  // the plane in the wrong corner.
  controller->planePos1 = plane("OnItem", {-0.16f, -0.17f});
  controller->planePos2 = plane("OnWeapon", {0.19f, 0.16f});
  controller->planePos3 = plane("OnCategory", {0.095f, 0.115f});
  return badge;
}

// How long a delivery still takes, with a plate to suit what it lies on.
Ref<SceneObject> BuildCountDown(const std::string&) {
  const auto widget = NewObject();
  widget->Add<TimerController>();
  const auto face = NewObject("Face", widget);
  constexpr float TimeY = 0.07f;
  const struct {
    std::string path;
    Vector2 size;
    float y = 0;
  } plates[] = {{"TOSim_AttachmentGroup", {0.46f, 0.42f}, -0.04f},  // also over the price
                {"TODealer_Group", {0.5f, 0.07f}, TimeY},
                {"TOMyGuns_Group", {0.54f, 0.27f}},
                {"TOSimple_Group", {0.4f, 0.12f}, TimeY}};
  for (const auto& [path, size, y] : plates) {
    const auto plate = Add(face, {.path = path, .place = {0, y}, .size = size, .style = Style::Panel});
    // This place is relative to the plate, so the plate's own height is taken off again to bring
    // the plane level with the time. On the first plate 0.07 + 0.04 = 0.11, above a middle at
    // -0.04, comes to 0.07; across, it is -0.23 + 0.07 = -0.16.
    Add(plate, {.path = "Plane",
                .place = {-size.x / 2 + 0.07f, TimeY - y},
                .size = {0.07f, 0.07f},
                .material = "Materials/Material-DeliveryPlane"});
  }
  // The time and the button hang from the face and not from a plate, so they stay the same
  // whichever plate is shown.
  Add(face, {.path = "DeliverTime", .place = {0.03f, TimeY}, .size = {0, 0.056f}, .style = Style::Amount}, 3);
  Add(face,
      {.path = "Fast_Delivery",
       .place = {0, -0.06f},
       .size = {0.36f, 0.13f},
       .style = Style::MainButton,
       .text = "HURRY"},
      3);
  return widget;
}

// ---- Ribbons

// A list, and a button that closes it.
Ref<SceneObject> BuildWindow(Vector2 window) {
  const auto ribbon = NewObject();
  ribbon->SetPosition({RibbonPlace, 0});
  const auto bottom = NewObject("USP_ScreenBottomAlign", ribbon);
  // The depth is set on this child and not on the ribbon, so a caller can place the ribbon anew
  // without losing it.
  bottom->SetLocalPosition({0, 0, InFront});
  CardRibbon::AddList(bottom, window);
  const auto close = Add(bottom,
                         {.path = "Button_DestroyRibbon",
                          .place = {0, window.y / 2 + 0.1f},
                          .size = {0.13f, 0.13f},
                          .style = Style::QuietButton,
                          .text = "×",
                          .anchor = Anchor::MiddleRight},
                         2);
  // BuildResultsWindow replaces this operation and sets a target as well, since it closes in
  // another way.
  close->Get<Button>()->operation = "HandleRibbonClose";
  return ribbon;
}

// Relies on what BuildWindow has made: the list is found by its type, the button by its path.
// Renaming the button or its parent there breaks the lookup here.
Ref<SceneObject> BuildRibbon(ListType type, Vector2 window) {
  const auto ribbon = BuildWindow(window);
  const auto controller = ribbon->Add<ScrollListController>();
  controller->scrollList = ribbon->GetBelow<ScrollList>();
  controller->listType = type;
  controller->closeButton = ribbon->Find("USP_ScreenBottomAlign/Button_DestroyRibbon")->Get<Button>();
  return ribbon;
}

Ref<SceneObject> BuildGunRibbon(const std::string&) {
  const float half = HalfWidth * PictureSpread();
  const auto ribbon = BuildRibbon(ListType::Guns, {2 * half, Card.y});
  CardRibbon::KeepAway(ribbon->Find("USP_ScreenBottomAlign"), {0, -0.8f, 0});
  // Or a quick tap would still reach the buttons that the ribbon is about to cover.
  const auto ground = Add(ribbon, {.path = "Ground", .size = {2 * half, Card.y}, .style = Style::Glass});
  // The ground hangs from the ribbon itself, so what KeepAway does to USP_ScreenBottomAlign does
  // not touch it. Its depth is set by hand to match that of the list.
  ground->SetLocalPosition({0, 0, InFront});

  const auto ratings = StatBars::BuildPanel("USP_StatsPanelRight", ribbon);
  const float right = half - ScreenGrid::Margin(half);
  constexpr float Smaller = 0.68f;  // so that the way out stands free
  // The plate added below ends 0.42 + 0.96 / 2 = 0.9 right of the panel's origin, and 0.612 once
  // scaled by 0.68. Taking that off puts the plate's edge exactly on the screen's margin, so 0.9
  // has to follow any change of the plate.
  ratings->SetLocalPosition({right - 0.9f * Smaller, 1.3f, InFront});
  ratings->SetLocalScale(One * Smaller);
  Add(ratings, {.path = "Plate", .place = {0.42f, -0.48f}, .size = {0.96f, 1.24f}, .style = Style::Panel},
      -1);
  CardRibbon::KeepAway(ratings, {1, 0, 0});
  return ribbon;
}

Ref<SceneObject> BuildPackRibbon(const std::string&) {
  // 0.3 is the height of the cards from BuildPackCard.
  return BuildRibbon(ListType::Packs, {2 * HalfWidth * PictureSpread(), 0.3f});
}

// All figures of a run, one below the other, over its results.
Ref<SceneObject> BuildResultsWindow(const std::string&) {
  constexpr float Y = -0.08f, Cross = 0.13f;
  constexpr float BeforeAll = -0.9f;  // of the results and the tab bar
  constexpr Vector2 Size{1.7f, 1.42f}, Plate{1.86f, 1.74f}, PlateMiddle{0, 0.08f};
  const auto window = BuildWindow(Size);
  // This replaces the place that BuildWindow chose. The depth adds to that of the frame's child,
  // -0.9 - 1.1 = -2.
  window->SetPosition({RibbonPlace.x, Y, BeforeAll});
  // The chained assignment hands the list to ResultsDetails and keeps it here for the settings
  // below.
  const auto list = window->Add<ResultsDetails>()->scrollList = window->GetBelow<ScrollList>();
  list->isVertical = true;
  list->spacing = 0.01f;
  list->margin = 0;
  const auto front = window->Find("USP_ScreenBottomAlign");
  const auto plate = front->Find("Plate");
  // The plate is larger than the list and sits higher. It runs from -0.79 to 0.95, the list from
  // -0.71 to 0.71, which leaves 0.08 below and at the sides, and 0.24 above for the title.
  plate->Get<Control>()->SetSize(Plate);
  plate->SetLocalPosition({PlateMiddle, plate->LocalPosition().z});
  Add(front, {.path = "Title", .place = {0, 0.83f}, .style = Style::Title, .text = "DETAILS"}, 2);
  // In the plate's corner.
  const auto close = front->Find("Button_DestroyRibbon")->Get<Button>();
  // This window has no ScrollListController to be given the button, so a tap goes straight to the
  // menu driver. The pointer is read once, while the window is built, so the driver has to exist
  // by then.
  close->target = MenuDriver::present;
  close->operation = "DestroyRibbon";
  // The middle of the cross comes to (0.865, 0.885) - 0.045 = (0.82, 0.84), which leaves 0.045 to
  // both edges of the plate. As the button is anchored at its right, half its width is added to x
  // in the next line.
  const Vector2 corner = PlateMiddle + (Plate - Cross) / 2.0f - 0.045f;
  close->object->SetLocalPosition({corner.x + Cross / 2, corner.y, close->object->LocalPosition().z});
  // -Y takes back the window's own offset, so the shade is centred on the screen and not on the
  // window.
  Add(front,
      {.path = "Shade",
       .place = {0, -Y},
       .size = {2 * HalfWidth * PictureSpread() + 0.1f, 2.1f},
       .style = Style::Shade},
      -1);
  return window;
}

}  // namespace

void WeaponRibbon::Register() {
  Resources::RegisterTemplate("UI-Prefabs/GunScrollPrefab", BuildGunRibbon);
  Resources::RegisterTemplate("UI-Prefabs/PackScrollPrefab", BuildPackRibbon);
  Resources::RegisterTemplate("UI-Prefabs/ResultsWindowPrefab", BuildResultsWindow);
  Resources::RegisterTemplate("UI-Prefabs/OnSaleBadge", BuildSaleBadge);
  Resources::RegisterTemplate("UI-Prefabs/NewAddition", BuildNewBadge);
  Resources::RegisterTemplate("UI-Prefabs/NewdeliveryOverlay", BuildArrivalBadge);
  Resources::RegisterTemplate("UI-Prefabs/TimerOverlay", BuildCountDown);
  Resources::RegisterTemplate("Icons/GunRibbon/GunIcon-EmptySlot", BuildModeCard);
  // The builder gets the path that was asked for and reads the weapon from it. The path of the
  // empty slot fits this pattern too, but its card shows no weapon and so has an entry of its own.
  Resources::RegisterTemplate("Icons/GunRibbon/GunIcon-*", BuildWeaponCard);
  Resources::RegisterTemplate("Icons/PackRibbon/PackIcon-*", BuildPackCard);
  Resources::RegisterTemplate("Icons/Statistics/StatEntryIcon-Wide-Generic", BuildFigure);
}
