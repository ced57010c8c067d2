#include "tutorials/TutorialExtraWeapons.h"

#include "screens/DialoguePopups.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/TutorialPopups.h"
#include "screens/Ways.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "store/DealerScreen.h"
#include "tutorials/Guidance.h"
#include "tutorials/Hint.h"

using T = TutorialFlags;

namespace {

constexpr Hint ToDealer{.control = "UI-Master/MenuUI/ShowcasePanel/BtnStandSta/Button_Stats",
                        .text = "Tap here to go to the weapons dealer.",
                        .spot = {.place = {498.9327f, -0.6625936f, 0}, .isUp = true, .isOffset = true}};

}  // namespace

bool TutorialExtraWeapons::CheckForActivation() {
  if (T::EXTRAWEAPONSTUT) {
    Run();
    return false;
  }
  if (!Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialExtraWeapons::Init() {
  T::EXTRAWEAPONSTUT = true;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text =
          "There you are!\n\nWe just got some seriously cool new weapons in the store.\n\nYou should come "
          "and check them out!",
      .title = "NEW GUNS AVAILABLE",
      .instruction = "Click okay to go to the WEAPON STORE.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "shopgirl",
  });
}

void TutorialExtraWeapons::Run() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Dealer) {
    // Whoever tapped the button itself has left the pointer at it.
    if (Menu<TutorialPopups>()->PresentPointerPopup()) Menu<TutorialPopups>()->HideTutorialPopups();
    Guidance::EndStep();
  } else if (Guidance::IsOnMap()) {
    Menu<TutorialPopups>()->ShowRangeTutorialPopup("Tap back to go to the showcase.",
                                                   {.place = {498.939f, 0.7588427f, 0}, .isOffset = true},
                                                   [] { Menu<Ways>()->TabBarBack(); });
  } else if (Guidance::IsAtShowcase() && !pointing_.IsRunning()) {
    pointing_ = Start(PointAtDealer());
  }
}

Routine TutorialExtraWeapons::PointAtDealer() {
  co_await Until([] { return !Menu<Fades>()->GetFadedOut() && !Menu<TabBar>()->IsDialogueActive(); });
  if (Guidance::IsAtShowcase()) ToDealer.Show([] { Menu<DealerScreen>()->LaunchDealer(); });
}

void TutorialExtraWeapons::Complete() { T::EXTRAWEAPONSTUT = false; }
