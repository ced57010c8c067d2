/*
 * Tells from the global game mode where the player is, and draws him to the next control on the
 * map or in the showcase. Controls are found by their path in the scene, so they must exist by
 * then; this is why the routines wait first. Those for the showcase ask again after waiting
 * whether the player is still there.
 */
#include "tutorials/Guidance.h"

#include "engine/object/World.h"
#include "engine/ui/SpriteText.h"
#include "events/MapLaunch.h"
#include "menu/ShowcaseLaunch.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "state/GameFlow.h"
#include "tutorials/Hint.h"
#include "upgrades/SimpleUpgradesScreen.h"

namespace {

constexpr Hint ToRange{.control = "UI-Master/MenuUI/ShowcasePanel/BtnStandNxt/Button_Next",
                       .text = "Tap 'Next' to go to the range",
                       .isThin = true};

}  // namespace

constexpr Hint Guidance::ToShowcase{.control = "Pop-Ups/TabBar/BackBtn/TB_BackButton",
                                    .text = "Tap back to go to the showcase."};

bool Guidance::IsOnMap() { return GameFlow::CURRENTGAMEMODE == GameMode::MapView; }

bool Guidance::IsAtShowcase() {
  return GameFlow::CURRENTGAMEMODE == GameMode::Menu && GameFlow::SHOWCASEMODE != ShowcaseMode::NoShowcase;
}

void Guidance::EndStep() { Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent(); }

void Guidance::UpdateMapText(const std::string& text) {
  if (const auto objective = Find("MAP_EVLADNAME")) objective->Get<SpriteText>()->SetText(text);
}

void Guidance::HighlightStart() {
  HighlightButton::PutOn(Find("MapViewPrefab(Clone)/MapView_Event/Event_Range"));
}

Routine Guidance::FindStartSpark(bool afterDialogue) {
  co_await NextFrame();  // in which the map is built
  if (afterDialogue) co_await Until([] { return !Menu<TabBar>()->IsDialogueActive(); });
  HighlightStart();
}

// Only highlights the button; unlike PointAtNext it shows no popup and blocks no touches.
Routine Guidance::FindBtnDelay(float seconds) {
  co_await Seconds(seconds);
  co_await NextFrame();
  if (IsAtShowcase()) HighlightButton::PutOn(Find(ToRange.control));
}

Routine Guidance::PointAtNextSoon(float seconds) {
  co_await Seconds(seconds);
  co_await NextFrame();
  co_await Until([] { return !Menu<Fades>()->GetFadedOut(); });  // the player may be leaving by himself
  // Asked after all the waits, so that a player who has moved on or is being spoken to isn't held
  // by the pointer.
  if (IsAtShowcase() && !Menu<TabBar>()->IsDialogueActive()) PointAtNext();
}

bool Guidance::PointAtNext(std::function<void()> pressed) {
  if (!pressed) pressed = [] { Menu<MapLaunch>()->LaunchMapView(); };
  // Show fails only when the button isn't found. The action has been handed over by then, so after
  // false nothing here keeps it, and a caller who still wants it must pass it again.
  if (ToRange.Show(std::move(pressed))) return true;
  const auto showcase = Menu<ShowcaseLaunch>();
  showcase->Start(showcase->ShowcaseHighlightButtonFix(ToRange.control));
  return false;
}

void Guidance::PointAtWorkshop(const char* text) {
  const Hint hint{.control = "UI-Master/MenuUI/ShowcasePanel/BtnStandLdr/Button_Leaderboards", .text = text};
  hint.Show([] { Menu<SimpleUpgradesScreen>()->LaunchModShowcase(); });
}
