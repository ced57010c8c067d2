/*
 * Builds the ribbons from which a weapon is modified, and the preview of what an item changes.
 * Register ties each of the two to its resource path. BuildScreen makes four ribbons and hands
 * their lists to the UpgradeModeManager, which works with them from then on. BuildPreview lays its
 * plate out between the ribbon's two ways out, and so shares their widths.
 */
#include "content/interface/ModificationRibbon.h"

#include "content/interface/CardRibbon.h"
#include "content/interface/StatBars.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/controls/StatisticDiffer.h"
#include "upgrades/UpgradeModeManager.h"

namespace {

using Anchor = TextStyle::Anchor;
using Template::Add;

constexpr float InFront = -1.1f;  // of the simulator's buttons, which the ribbon covers
constexpr float BackWidth = 0.3f, CrossWidth = 0.12f, HeadingHeight = CrossWidth + 0.05f;

// ---- Lists

struct Ribbon {
  std::string_view name;
  float middle, height;  // of its entries, from the screen's own place
  bool hasWayBack = true;
};

// Away, it waits below the picture.
Ref<ScrollList> BuildRibbon(const Ref<SceneObject>& screen, const Ribbon& ribbon) {
  // This is the full width of the picture, as PictureSpread() is the aspect divided by HalfWidth:
  // 3.56 at 16 to 9, 2.67 at 4 to 3.
  const float width = 2 * HalfWidth * PictureSpread();
  // The object that moves has the same name in each ribbon, so the container around it tells them
  // apart.
  const auto place =
      NewObject("USP_ScreenBottomAlign", NewObject(fmt::format("container_{}", ribbon.name), screen));
  place->SetLocalPosition({0, ribbon.middle, InFront});
  const auto list = CardRibbon::AddList(place, {width, ribbon.height});
  // For a ribbon 0.5 high this is 0.31 + 0.045 = 0.355, so the buttons stand 0.045 above the upper
  // edge of the entries.
  const float above = (ribbon.height + CrossWidth) / 2 + 0.045f;
  if (ribbon.hasWayBack) {
    // The plate goes on up behind the heading and the ways out.
    const auto plate = place->Find("Plate");
    // Growing by 0.17 and moving up by half of that leaves the plate's lower edge where it was.
    plate->Get<Control>()->SetSize(plate->Get<Control>()->Size() + Vector2(0, HeadingHeight));
    plate->Move({0, HeadingHeight / 2, 0});
    Add(place,
        {.path = "USP_Label",
         .place = {0, above},
         .size = {1.6f, 0.06f},
         .style = Style::Heading,
         .shrinks = true},
        2);
    Add(place,
        {.path = "Button_Back",
         .place = {width / -2, above},
         .size = {BackWidth, CrossWidth},
         .style = Style::Button,
         .text = "« BACK",
         .anchor = Anchor::MiddleLeft},
        2);
  }
  Add(place,
      {.path = "Button_DestroyRibbon",
       .place = {width / 2, above},
       .size = {CrossWidth, CrossWidth},
       .style = Style::Button,
       .text = "×",
       .anchor = Anchor::MiddleRight},
      2);
  CardRibbon::KeepAway(place, {0, -1, 0});
  return list;
}

Ref<SceneObject> BuildScreen(const std::string&) {
  // The three ribbons of items share one place, so they cover each other unless one is shown at a
  // time. Like the ribbon of kinds they end at -0.45: -0.2 - 0.25 and -0.28 - 0.17. The heights,
  // 0.5 and 0.34, are those of the cards in ItemCards.cpp.
  constexpr float Items = -0.2f, ItemHeight = 0.5f;
  const auto screen = NewObject();
  const auto manager = screen->Add<UpgradeModeManager>();
  manager->scrollListCat = BuildRibbon(screen, {"Category", -0.28f, 0.34f, false});
  manager->scrollListMods = BuildRibbon(screen, {"Attachments", Items, ItemHeight});
  manager->scrollListSkins = BuildRibbon(screen, {"Camouflage", Items, ItemHeight});
  manager->scrollListTrain = BuildRibbon(screen, {"Special", Items, ItemHeight});
  return screen;
}

// ---- What an item changes

// It covers the list's heading, between the ways out, and leaves the weapon free down to a long magazine.
Ref<SceneObject> BuildPreview(const std::string&) {
  constexpr float Height = HeadingHeight + 0.03f, Widest = 2.64f, Gap = 0.04f;
  constexpr Vector2 ButtonSize{0.5f, 0.14f};
  const float edge = ScreenGrid::Edge * PictureSpread();
  // Each side is limited separately, so the plate may be off the middle. With an edge of 1.5, left
  // is -1.18, held back by the back button, while right is 1.32, half of Widest.
  const float left = std::max(Widest / -2, BackWidth + Gap / 2 - edge),
              right = std::min(Widest / 2, edge - CrossWidth - Gap / 2);
  // Laid out from the right: with right at 1.32 the button is centred at 1.03 and begins at 0.78,
  // and the bar ends at 0.7. The texts get what remains at the left, so a narrow picture costs
  // them room first.
  const float buttonPlace = right - Gap - ButtonSize.x / 2,
              barPlace = right - 3 * Gap - ButtonSize.x - StatBars::Length;
  const auto whole = NewObject();
  const auto bottom = NewObject("ScreenBottomAlign", whole);
  bottom->SetLocalPosition({0, -0.375f, InFront - 0.35f});
  Add(bottom, {.path = "Plate",
               .place = {(left + right) / 2, 0},
               .size = {right - left, Height},
               .style = Style::Panel})
      ->Get<Control>()
      ->SetPlate(Theme::Steel);
  const auto button = [&](std::string name, std::string_view text, Style style) {
    const auto made = Add(
        bottom, {.path = std::move(name), .place = {buttonPlace, 0}, .size = ButtonSize, .style = style}, 2);
    Add(made, {.path = "maintext",
               .size = {ButtonSize.x - 0.04f, 0.065f},
               .style = style == Style::MainButton ? Style::Engraved : Style::Heading,
               .text = text,
               .shrinks = true});
  };
  // These two, the purchase and the delivery stand on the same spot, and none is switched off
  // here. No more than one of them may be shown at a time.
  button("ATD_Attach", "ATTACH", Style::MainButton);
  button("ATD_Detach", "DETACH", Style::Button);
  Add(bottom,  // its word follows the colour of its plate, which tells whether the player can pay
      {.path = "ATD_Purchase",
       .place = {buttonPlace, 0},
       .size = ButtonSize,
       .style = Style::MainButton,
       .text = "BUY"},
      2);
  button("ATD_Deliver", "DELIVER NOW", Style::Button);

  const auto bar =
      Add(bottom, {.path = "ATD_StatisticDiffer", .place = {barPlace, -0.01f}, .style = Style::Point}, 2);
  const auto differ = StatBars::BuildBar(bar);
  const auto texts = NewObject("TextAlign", bar);
  // Places here count from the parent, which stands at barPlace, so barPlace is taken off again.
  // The name then runs from one gap inside the plate to one gap before the bar.
  Add(texts,
      {.path = "AttachmentName",
       .place = {left + Gap - barPlace, 0.01f},
       .size = {barPlace - left - 2 * Gap, 0.07f},
       .style = Style::Heading,
       .anchor = Anchor::MiddleLeft,
       .shrinks = true},
      2);
  // The differ made this text and goes on using it; it just moves below TextAlign, beside the
  // name, and is renamed.
  const auto description = differ->decscriptionText->object;
  description->SetParent(texts);
  description->Rename("DescriptionText");

  // It begins at 0.11, just above the plate's upper edge at 0.1. Its two buttons share one place,
  // so one of them is to be shown at a time.
  const auto camouflage = Add(
      bottom,
      {.path = "ATD_CamoBkg", .place = {buttonPlace, 0.19f}, .size = {0.54f, 0.16f}, .style = Style::Panel},
      2);
  Add(camouflage,
      {.path = "ATD_CamoEnable", .size = {0.5f, 0.12f}, .style = Style::Button, .text = "PAINT IT"});
  Add(camouflage,
      {.path = "ATD_CamoDisable", .size = {0.5f, 0.12f}, .style = Style::Button, .text = "TAKE PAINT OFF"});
  return whole;
}

}  // namespace

void ModificationRibbon::Register() {
  Resources::RegisterTemplate("UI-Prefabs/UpgradeModeController", BuildScreen);
  Resources::RegisterTemplate("UI-Prefabs/AttachmentDiffer", BuildPreview);
}
