/*
 * Greets the player at the menu and loads the tutorial range once the greeting is answered.
 * CheckForActivation opens the dialogue through Init, and its single button goes by the tutorial
 * handler, so there is no way to decline.
 */
#include "tutorials/TutorialAiming.h"

#include "events/RangeLaunch.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"

using T = TutorialFlags;

bool TutorialAiming::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  // A lesson that is already on must not open its greeting again, and nothing begins until
  // TUTORIALSTARTREADY is set.
  if (GameFlow::CURRENTGAMEMODE != GameMode::Menu || T::AIMINGTUTORIALON || !T::TUTORIALSTARTREADY) {
    return false;
  }
  Init();
  return true;
}

void TutorialAiming::Init() {
  T::Begin(&Taught::aiming);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text =
          "Hi there! You must be new around here.\n\nIf you're looking to buy some weapons, I'm your gal. "
          "But before I sell you anything, let's make sure you know how to handle a gun.\n\nTake this "
          "pistol and show me what you can do.",
      .title = "WELCOME",
      .instruction = "You have been loaned an Eagle AE pistol.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "shopgirl",
  });
}

void TutorialAiming::Run() { Menu<RangeLaunch>()->LoadTutorialRange(); }

void TutorialAiming::Complete() { T::End(&Taught::aiming); }
