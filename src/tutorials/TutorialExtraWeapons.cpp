#include "tutorials/TutorialExtraWeapons.h"

#include "engine/object/World.h"
#include "menu/BackNavigation.h"
#include "menu/DialoguePopups.h"
#include "menu/Fades.h"
#include "menu/TabBar.h"
#include "menu/TutorialPopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "store/DealerScreen.h"
#include "tutorials/Guidance.h"

using T = TutorialFlags;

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
    if (Menu<BackNavigation>()->PresentPointerPopup()) Menu<TutorialPopups>()->HideTutorialPopups();
    Guidance::EndStep();
  } else if (Guidance::IsOnMap()) {
    Menu<TutorialPopups>()->ShowRangeTutorialPopup("Tap back to go to the showcase.",
                                                   {.place = {498.939f, 0.7588427f, 0}, .isOffset = true},
                                                   [] { Menu<BackNavigation>()->TabBarBack(); });
  } else if (Guidance::IsAtShowcase() && !pointing_.IsRunning()) {
    pointing_ = Start(PointAtDealer());
  }
}

Routine TutorialExtraWeapons::PointAtDealer() {
  constexpr const char* DealerButton = "UI-Master/MenuUI/ShowcasePanel/BtnStandSta/Button_Stats";
  co_await Until([] { return !Menu<Fades>()->GetFadedOut() && !Menu<TabBar>()->IsDialogueActive(); });
  const auto button = Find(DealerButton);
  if (!button || !Guidance::IsAtShowcase()) co_return;
  const auto popups = Menu<TutorialPopups>();
  popups->CreateFocusBlock(button->Get<BoxCollider>());
  popups->TutorialCoverAllExcept(button->Get<TutorialDisable>());
  popups->ShowRangeTutorialPopup("Tap here to go to the weapons dealer.",
                                 {.place = {498.9327f, -0.6625936f, 0}, .isUp = true, .isOffset = true},
                                 [] { Menu<DealerScreen>()->LaunchDealer(); });
  Guidance::Highlight(DealerButton);
}

void TutorialExtraWeapons::Complete() { T::EXTRAWEAPONSTUT = false; }
