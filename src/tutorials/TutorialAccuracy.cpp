/*
 * Offers a capacity upgrade for the active weapon when the player is at the showcase. A successful
 * check opens the dialogue: declining ends the step through the tutorial handler, accepting names
 * LaunchModShowcase. Run then selects the capacity upgrade and ends the step at once, without
 * waiting for a purchase.
 */
#include "tutorials/TutorialAccuracy.h"

#include "catalogue/Weapon.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"
#include "upgrades/SimpleUpgradesScreen.h"

using T = TutorialFlags;

bool TutorialAccuracy::CheckForActivation() {
  // The default pack is selected before the check, so this happens even when the answer is no.
  GameFlow::SelectPack(RangePack::Default);
  if (!Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialAccuracy::Init() {
  T::Begin(&Taught::secondTraining);
  T::PointBackAfterPurchase(true);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text = fmt::format(
          "Hey Vandergilt, why don't you spend some of that cash on a capacity upgrade for your {}?\n\nLess "
          "time reloading means more time shooting. Or tweeting about shooting. Or tweeting about your cats "
          "shooting.\n\nSo how 'bout it?",
          ActiveEquipment::ACTIVEWEAPON->nameOfItem),
      .title = "CAPACITY TRAINING",
      .instruction = "You can accept or decline this offer as desired.",
      .first = {"NO THANKS", "TutorialEndFromDialogue"},
      .second = {"UPGRADE", "LaunchModShowcase"},
      .image = "mechanic",
  });
}

void TutorialAccuracy::Run() {
  Menu<SimpleUpgradesScreen>()->selectCapacitySU();
  Guidance::EndStep();
}

void TutorialAccuracy::Complete() { T::End(&Taught::secondTraining); }
