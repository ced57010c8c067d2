/*
 * Leads the player by hints from the map over the showcase to the dealer. The same check first
 * opens the dialogue at the showcase and later, with EXTRAWEAPONSTUT set, calls Run again, so each
 * of these screens gets its own answer.
 */
#include "tutorials/TutorialExtraWeapons.h"

#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "store/DealerScreen.h"
#include "tutorials/Guidance.h"
#include "tutorials/Hint.h"

using T = TutorialFlags;

namespace {

constexpr Hint ToDealer{.control = "UI-Master/MenuUI/ShowcasePanel/BtnStandSta/Button_Stats",
                        .text = "Tap here to go to the weapons dealer."};

}  // namespace

bool TutorialExtraWeapons::CheckForActivation() {
  if (T::EXTRAWEAPONSTUT) {  // the player has been told
    if (!Menu<TabBar>()->IsDialogueActive()) Run();
    // The answer is no even though Run may just have moved the step on or ended it.
    return false;
  }
  if (!Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialExtraWeapons::Init() {
  T::Begin(&Taught::extraWeapons);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = "There you are!\n\nWe just got some seriously cool new weapons in the store.\n\nYou should "
              "come and check them out!",
      .title = "NEW GUNS AVAILABLE",
      .instruction = "Visit the WEAPON STORE.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "shopgirl",
  });
}

void TutorialExtraWeapons::Run() {
  // Going forward, each branch takes down the hint of the screen before. A player who starts at
  // the showcase hasn't seen the first hint, yet it is ended there all the same.
  if (Guidance::IsOnMap()) {
    Guidance::ToShowcase.Show([] { Menu<Ways>()->TabBarBack(); });
  } else if (Guidance::IsAtShowcase()) {
    Guidance::ToShowcase.End();
    ToDealer.Show([] { Menu<DealerScreen>()->LaunchDealer(); });
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Dealer) {
    ToDealer.End();
    Guidance::EndStep();
  }
}

void TutorialExtraWeapons::Complete() { T::End(&Taught::extraWeapons); }
