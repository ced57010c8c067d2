/*
 * Shows the allied range in two halves, told apart by isExplained_. Init gives the first speech,
 * and the first Run points at the range's tab and hides the way back. A tap there or on the popup
 * reaches CallNextUp, which turns the map and, after a short wait, gives the second speech. The
 * next Run then brings the back button back and ends the step.
 */
#include "tutorials/TutorialNewRange.h"

#include "engine/object/World.h"
#include "events/MapSelection.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "tutorials/Guidance.h"

namespace {

void Speak(const std::string& title, const std::string& text) {
  Menu<DialoguePopups>()->ShowDialoguePopup({.name = Characters::SHOPGIRLNAME,
                                             .text = text,
                                             .title = title,
                                             .first = {"OKAY", "TutorialStartFromDialogue"},
                                             .image = "shopgirlallied"});
}

}  // namespace

bool TutorialNewRange::IsMoment() const { return Guidance::IsOnMap(); }

void TutorialNewRange::Init() {
  GameFlow::SelectPack(RangePack::Default);
  // Init may come again, and the lesson then has to start from its first half.
  isExplained_ = false;
  Speak(
      "NEW RANGE",
      "Time to check out the new range!\n\nYou can change what range you're competing in any time you want.");
}

void TutorialNewRange::Run() {
  if (isExplained_) {
    Menu<TabBar>()->TabBarShowBack();
    return Guidance::EndStep();
  }
  Menu<TabBar>()->TabBarHideBack();
  const auto tab = Find("MapTab_Range_Allied(Clone)");
  const auto popups = Menu<TutorialPopups>();
  popups->ShowRangeTutorialPopup("The available ranges are here.\nTap Allied to go there now!",
                                 {.target = tab},
                                 [step = Ref<TutorialNewRange>(this)] { step->CallNextUp(); });
  // Without the tab there is nothing to highlight, and the callback given to the popup is the only
  // way on.
  if (!tab) return;
  popups->CreateFocusBlock(tab->Get<BoxCollider>());
  highlight_ = tab->Add<HighlightButton>();
  tab->Get<Button>()->changed.Add({this, &TutorialNewRange::CallNextUp});  // as the text says
}

void TutorialNewRange::CallNextUp() {
  // The listener goes before the map is turned, so a change of the tab can't lead back here. It
  // also goes before the highlight, through which the button is reached.
  if (highlight_) highlight_->object->Get<Button>()->changed.Clear();
  Destroy(highlight_);
  Menu<TutorialPopups>()->HideTutorialPopups();
  if (const auto map = Map<MapSelection>()) map->TabCallback(RangePack::Allied, true);
  Start(RunDelayMessageA());
}

Routine TutorialNewRange::RunDelayMessageA() {
  co_await Seconds(0.3f);
  Menu<TutorialPopups>()->DestroyFocusBlock();
  // Set before the second speech, since the Run that follows it must find the lesson explained.
  isExplained_ = true;
  Speak(
      "ALLIED RANGE",
      "This is the new Allied Range, a reproduction of World War II's European Theatre.\n\n Choose from an "
      "arsenal of authentic Allied WWII weaponry as you make your way through a selection of themed events.");
}
