#include "tutorials/TutorialExtraWeapons.h"

#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "store/DealerScreen.h"
#include "tutorials/Guidance.h"

using T = TutorialFlags;

bool TutorialExtraWeapons::CheckForActivation() {
  if (T::EXTRAWEAPONSTUT && GameFlow::CURRENTGAMEMODE == GameMode::Dealer) Guidance::EndStep();
  if (!Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialExtraWeapons::Init() {
  T::Begin(&Taught::extraWeapons);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = "There you are!\n\nWe just got some seriously cool new weapons in.\n\nYou should come and "
              "check them out!",
      .title = "NEW WEAPONS",
      .instruction = "OKAY takes you to the dealer.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "shopgirl",
  });
}

void TutorialExtraWeapons::Run() { Menu<DealerScreen>()->LaunchDealer(); }

void TutorialExtraWeapons::Complete() { T::End(&Taught::extraWeapons); }
