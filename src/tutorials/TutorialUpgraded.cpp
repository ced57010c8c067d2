/*
 * Sends the player back to the qualifier with a dialogue if the active weapon has better
 * ammunition, and otherwise just starts pointing at the next place. Init begins two lessons and
 * Complete ends them, so both loops have to name the same flags.
 */
#include "tutorials/TutorialUpgraded.h"

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

using T = TutorialFlags;

namespace {

// A bonus of exactly 1 counts as none, and so does a missing weapon. The weapon is tested first
// because the index is read through it.
bool HasBetterAmmunition() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  return weapon && Ratings::AMMUNITIONDAMAGEBONUS[weapon->weaponID] > 1;
}

}  // namespace

bool TutorialUpgraded::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  // In other modes the check fails before Init, so no lesson is marked as begun and no dialogue
  // opens.
  if (mode != GameMode::Menu && mode != GameMode::ActionRange) return false;
  Init();
  return true;
}

void TutorialUpgraded::Init() {
  for (const auto lesson : {&Taught::beatable, &Taught::unbeatable}) T::Begin(lesson);
  if (!HasBetterAmmunition()) {  // who couldn't pay for it was let go
    Start(Guidance::PointAtNextSoon(0.5f));
    return;
  }
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text =
          "Now we're talking!\n\nWith this new ammo your gun will pack more punch than a heavyweight at a "
          "christmas party... or something...\nyou know what I mean.\n\nHead back to that qualifier and "
          "give it another shot!",
      .title = "NICE UPGRADE",
      .instruction = "Retry the Competition Event with your new upgrade.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "mechanic",
  });
}

// Elsewhere the player is there already, or has yet to come to the showcase.
void TutorialUpgraded::Run() {
  if (Guidance::IsAtShowcase()) Guidance::PointAtNext();
}

void TutorialUpgraded::Complete() {
  for (const auto lesson : {&Taught::beatable, &Taught::unbeatable}) T::End(lesson);
}
