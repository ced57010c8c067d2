/*
 * Builds the card of a competitor and registers it as a template. The card holds complete layouts
 * that lie on one another and differ in their frames, with overlays for locked and defeated in
 * front. TournamentPerson gets references to these parts and is what the rest of the game talks
 * to. A fresh card shows the standard layout alone.
 */
#include "content/interface/TournamentCard.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"
#include "events/TournamentPerson.h"

namespace {

using Template::Add;

constexpr Vector2 Size{0.4f, 0.84f}, Face{0, 0.11f};
// A layout's own pieces reach up to layer 2, so overlays at 3 lie in front of its texts.
constexpr int BeforeTheFace = 3;  // layers

// Its frame tells one layout from another.
TournamentPersonHolder BuildLayout(const Ref<SceneObject>& card, std::string_view name, Colour frame) {
  // Taken off the whole width and height, so 0.007 of the frame shows on either side of the plate.
  constexpr Vector2 Frame{0.014f, 0.014f};
  constexpr float Width = Size.x - 0.04f;
  const auto whole = NewObject(name, card);
  // Both plates are dressed as panels first and coloured afterwards, as dressing would paint them
  // steel again.
  Add(whole, {.path = "Frame", .size = Size, .style = Style::Panel}, 0)->Get<Control>()->SetPlate(frame);
  Add(whole, {.path = "Plate", .size = Size - Frame, .style = Style::Panel})
      ->Get<Control>()
      ->SetPlate(Theme::Ink);
  const auto text = [&](std::string path, float y, float height, Style style) {
    return Add(whole,
               {.path = std::move(path),
                .place = {0, y},
                .size = {Width, height},
                .style = style,
                .shrinks = true},
               2)
        ->Get<SpriteText>();
  };
  // The spawn is a mere place for the figure. The texts are left empty here.
  return {.whole = whole,
          .spawn = Add(whole, {.path = "Person", .place = Face, .style = Style::Point}),
          .eventText = text("Event", 0.362f, 0.05f, Style::Body),
          .nameText = text("Name", -0.15f, 0.052f, Style::Body),
          .heatText = text("Heat", -0.23f, 0.045f, Style::Small),
          .statusText = text("Status", -0.335f, 0.062f, Style::Amount)};
}

Ref<SceneObject> Build() {
  const auto card = NewObject();
  const auto person = card->Add<TournamentPerson>();
  person->standard = BuildLayout(card, "Standard", Theme::Slate);
  person->finale = BuildLayout(card, "Final", {0.62f, 0.12f, 0.1f, 1});
  person->selected = BuildLayout(card, "Selected", Theme::Brass);
  // Belongs to the selected layout and so comes and goes with it. Its middle is at -0.42 - 0.045 =
  // -0.465, below the card's lower edge.
  Add(person->selected.whole,
      {.path = "Pointer",
       .place = {0, Size.y / -2 - 0.045f},
       .size = {0.1f, 0.07f},
       .style = Style::Icon,
       .material = "Materials/Material-Pointer"},
      0);

  person->lockedOverlay = Add(card, {.path = "Locked", .size = Size, .style = Style::Panel}, BeforeTheFace);
  person->lockedOverlay->Get<Control>()->SetPlate({0, 0, 0, 0.62f});
  // At the height of the status text, which it takes the place of under the dark plate.
  Add(person->lockedOverlay,
      {.path = "Text", .place = {0, -0.335f}, .size = {0, 0.055f}, .style = Style::Small, .text = "LOCKED"});
  const auto defeated = Add(card,
                            {.path = "Defeated",
                             .place = Face,
                             .size = {0.3f, 0.3f},
                             .style = Style::Icon,
                             .material = "Icons/Tournament/Beaten"},
                            BeforeTheFace);
  person->defeatedOverlay = defeated->Add<TwoStatePanel>();
  person->defeatedOverlay->before.scale = 3;
  // Hidden last, when their contents are complete.
  for (const auto& part : {person->finale.whole, person->selected.whole, person->lockedOverlay, defeated}) {
    part->SetActive(false);
  }
  return card;
}

}  // namespace

void TournamentCard::Register() {
  Resources::RegisterTemplate("UI-Prefabs/Tournament_Person", [](const std::string&) { return Build(); });
}
