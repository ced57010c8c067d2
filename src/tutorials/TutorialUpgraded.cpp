#include "tutorials/TutorialUpgraded.h"

#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

using T = TutorialFlags;

bool TutorialUpgraded::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  if (mode != GameMode::Menu && mode != GameMode::ActionRange) return false;
  Init();
  return true;
}

void TutorialUpgraded::Init() {
  for (const auto lesson : {&Taught::beatable, &Taught::unbeatable}) T::Begin(lesson);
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
