/*
 * Shows one dialogue of praise in the showcase, and ends the step at a later activation check on
 * the event map. Run sets the flag that this check reads, so being on the map before Run has been
 * called doesn't end the step.
 */
#include "tutorials/TutorialTrainEnd.h"

#include "catalogue/Weapon.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "tutorials/Guidance.h"

bool TutorialTrainEnd::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (Guidance::IsOnMap() && leadsToMap_) {
    Guidance::EndStep();
    return true;
  }
  // On the map before Run this fails too, and the step stays inactive.
  if (!Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialTrainEnd::Init() {
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text =
          fmt::format("Awesome stuff. You're on your way to mastering the {}. You'll see huge improvements "
                      "with every skill level upgrade so remember to train often.",
                      ActiveEquipment::ACTIVEWEAPON->nameOfItem),
      .title = "CERTIFICATE MASTERY",
      .instruction = "",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "mechanic",
  });
}

void TutorialTrainEnd::Run() {
  leadsToMap_ = true;
  Guidance::PointAtNext();
}
