/*
 * Provides the steps that ribbons of cards share: a list on its plate, a resting place out of
 * sight, and a price on a card. Each function adds its objects to the one it is given, and only
 * the list is handed back, for the caller to fill.
 */
#include "content/interface/CardRibbon.h"

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/ui/Panel.h"

using Template::Add;

Ref<ScrollList> CardRibbon::AddList(const Ref<SceneObject>& ribbon, Vector2 window) {
  constexpr float ToEdge = 0.02f;  // of the screen, further below the list than above it
  // The plate is 0.08 higher than the window and sits 0.01 lower, which leaves 0.03 above the list
  // and 0.05 below it.
  const auto plate = Add(ribbon, {.path = "Plate",
                                  .place = {0, -ToEdge / 2},
                                  .size = window + Vector2(0.4f, 0.06f + ToEdge),
                                  .style = Style::Panel});
  plate->Get<Control>()->SetPlate(Theme::Ink);
  plate->Get<Control>()->takesTouches = true;
  const auto list = Add(ribbon, {.path = "List", .style = Style::Point}, 2)->Add<ScrollList>();
  list->spacing = ScreenGrid::Gap;
  list->margin = ScreenGrid::Margin(HalfWidth * PictureSpread());
  list->SetSize(window);
  return list;
}

void CardRibbon::KeepAway(const Ref<SceneObject>& ribbon, Vector3 offset) {
  const auto panel = ribbon->Add<Panel>();
  panel->onlyMoves = true;
  panel->before = panel->behind = {.offset = offset, .opacity = 0};
  // Comes last, since the panel goes to the state that was set just before.
  panel->Dismiss();
}

void CardRibbon::AddPrice(const Ref<SceneObject>& overlay, std::string_view kind, Vector2 place, float size) {
  // Any kind but "cash" gets the picture of coins. The amount hangs on the icon and starts 0.01
  // beyond its right edge: for a size of 0.1 that is 0.06 from its middle.
  const auto icon = Add(overlay,
                        {.path = fmt::format("{}_icon", kind),
                         .place = place,
                         .size = {size, size},
                         .material = kind == "cash" ? "Icons/Currency/Notes" : "Icons/Currency/Coins"},
                        2);
  Add(icon, {.path = fmt::format("{}_price", kind),
             .place = {size / 2 + 0.01f, 0},
             .size = {0, 0.05f},
             .style = Style::Amount,
             .anchor = TextStyle::Anchor::MiddleLeft});
}
