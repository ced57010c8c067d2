#include "tutorials/TutorialEndings.h"

#include "engine/object/Operations.h"
#include "menu/SimulatorMenus.h"
#include "range/RunLifecycle.h"
#include "screens/ScreenRequests.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/Characters.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"
#include "store/DailyReward.h"

namespace {

// A character speaks to the player at the end of a run, in place of its results.
void SpeakAfterRun(const Dialogue& dialogue) {
  RangeRunState::LockControls();
  Menu<ScreenRequests>()->RequestUI("EmptyUI");
  Menu<DialoguePopups>()->ShowDialoguePopup(dialogue);
}

// Ends the run once more, this time without the speech.
void EndRunAfterSpeech() {
  TutorialFlags::SetSpokenAfterRun(true);
  Range<RunLifecycle>()->EndRun();
}

// Fingers that miss a part of the weapon would turn it away from what the lesson points at.
void HoldView(bool isHeld) {
  const auto simulator = SimulatorMenus::GetSimManager();
  if (simulator && simulator->pivotLocked != isHeld) Menu<SimulatorMenus>()->LockSimCamera();
}

}  // namespace

void TutorialEndings::TutorialStartFromDialogue() { Menu<TutorialLink>()->tutorialHandler->StartTutorial(); }

void TutorialEndings::TutorialEndFromDialogue() { Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent(); }

void TutorialEndings::TutorialFinalEndFromDialogue() {
  TutorialEndFromDialogue();
  Menu<DailyReward>()->CheckDailyRewards();
}

// The lesson ends with a reload, so its rounds have to run out, and soon. What the player has chosen holds
// again when it is over.
void TutorialEndings::TutorialSimOperation() {
  simUiTutDarken->Hide(false);
  constexpr int LessonRounds = 5;
  if (const auto weapon = SimulatorMenus::GetSimWeaponManager()) {
    weapon->LimitAmmo(true);
    weapon->SetAmmo(LessonRounds);
  }
  HoldView(true);
  Menu<SimulatorMenus>()->RunSimTutorial();
  TutorialStartFromDialogue();
}

void TutorialEndings::HideSimOverlayTut() {
  simUiTutDarken->Hide(true);
  HoldView(false);
  const auto weapon = SimulatorMenus::GetSimWeaponManager();
  if (weapon) weapon->LimitAmmo(PlayerSettings::SIMULATOR_LIMITEDAMMO);
}

void TutorialEndings::EndFirstPaidWithSpeech() {
  if (TutorialFlags::BEATABLETUT) return EndFirstPaidPartTwo();
  SpeakAfterRun({
      .name = Characters::RIVALNAME,
      .text = "Wow... I'm not gonna lie, a lot of people saw that.\n\nSo you're the new guy everyone's "
              "talking about? From that pitiful display I doubt you'll last a week.\n\nStick to videogames, "
              "brah. Leave the range to the pros.",
      .title = "SHOOTING BLANKS",
      .instruction = "",
      .first = {"OKAY", "EndFirstPaidPartTwo"},
      .second = {},
      .image = "marksman",
  });
}

void TutorialEndings::EndFirstPaidPartTwo() {
  EndRunAfterSpeech();
  TutorialEndFromDialogue();
}

void TutorialEndings::EndReloadTutWithSpeech() {
  const char* const praise = Range()->run.hasPassed ? "You're good!\n\n" : "";
  SpeakAfterRun({
      .name = Characters::SHOPGIRLNAME,
      .text = fmt::format("{}I think it's time you bought a weapon of your own.\n\nCome over to the WEAPON "
                          "STORE and see if anything catches your eye.",
                          praise),
      .title = "FIRST WEAPON",
      .instruction = "Visit the WEAPON STORE.",
      .first = {"OKAY", "EndReloadTutPartTwo"},
      .second = {},
      .image = "shopgirl",
  });
}

void TutorialEndings::EndReloadTutPartTwo() { EndRunAfterSpeech(); }

OPERATIONS(TutorialEndings, TutorialStartFromDialogue, TutorialEndFromDialogue, TutorialFinalEndFromDialogue,
           TutorialSimOperation, EndFirstPaidPartTwo, EndReloadTutPartTwo)
