#include "tutorials/Guidance.h"

#include "engine/object/World.h"
#include "engine/ui/SpriteText.h"
#include "menu/Fades.h"
#include "menu/MapLaunch.h"
#include "menu/TabBar.h"
#include "menu/TutorialLink.h"
#include "menu/TutorialPopups.h"
#include "shell/HighlightButton.h"
#include "state/GameFlow.h"

namespace {

constexpr const char* NextButton = "UI-Master/MenuUI/ShowcasePanel/BtnStandNxt/Button_Next";
constexpr const char* StartButton = "MapViewPrefab(Clone)/MapView_Event/Event_Range";

}  // namespace

bool Guidance::IsOnMap() { return GameFlow::CURRENTGAMEMODE == GameMode::MapView; }

bool Guidance::IsAtShowcase() {
  return GameFlow::CURRENTGAMEMODE == GameMode::Menu && GameFlow::SHOWCASEMODE != ShowcaseMode::NoShowcase;
}

void Guidance::EndStep() { Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent(); }

void Guidance::SetObjective(const std::string& text) {
  if (const auto objective = Find("MAP_EVLADNAME")) objective->Get<SpriteText>()->SetText(text);
}

void Guidance::Highlight(std::string_view path) {
  const auto button = Find(path);
  if (button && !button->Get<HighlightButton>()) button->Add<HighlightButton>();
}

void Guidance::HighlightStart() { Highlight(StartButton); }
void Guidance::HighlightNext() { Highlight(NextButton); }

Routine Guidance::HighlightStartSoon() {
  co_await NextFrame();  // in which the map is built
  co_await Until([] { return !Menu<TabBar>()->IsDialogueActive(); });
  HighlightStart();
}

Routine Guidance::PointAtNextSoon() {
  co_await Seconds(0.501f);
  co_await NextFrame();
  if (IsAtShowcase() && !Menu<TabBar>()->IsDialogueActive()) PointAtNext();
}

bool Guidance::PointAtNext() {
  const auto next = Find(NextButton);
  if (!next) return false;
  const auto popups = Menu<TutorialPopups>();
  popups->CreateFocusBlock(next->Get<BoxCollider>());
  popups->TutorialCoverAllExcept(next->Get<TutorialDisable>());
  popups->ShowRangeTutorialPopupThin(
      "Tap 'Next' to go to the range",
      {.place = {500.95f, -0.6080627f, 0}, .isUp = true, .isOffset = true, .isPointerRight = true},
      [] { Menu<MapLaunch>()->LaunchMapView(); });
  HighlightNext();
  return true;
}
