/*
 * Holds the steps that dialogues and runs call to start, advance and end tutorials. Two lessons
 * end in a speech: the run is held with its controls locked while the character talks, and the
 * dialogue's button names the second part, which ends the run for good. The simulator lesson has
 * its own pair of methods, one to set up the darkened overlay, ammunition and locked view, the
 * other to lift the overlay and the lock.
 */
#include "menu/TutorialEndings.h"

#include "engine/object/Operations.h"
#include "menu/MenuInterface.h"
#include "range/RunLifecycle.h"
#include "simulator/SimManager.h"
#include "simulator/SimWeaponManager.h"
#include "state/Characters.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

namespace {

// A character speaks to the player at the end of a run, in place of its results.
void SpeakAfterRun(const Dialogue& dialogue) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // Both flags are set before the screen is emptied, so the player can't go on shooting behind the
  // dialogue.
  RangeRunState::CONTROLSLOCK = true;
  RangeRunState::CONTROLSENABLED = false;
  menu->RequestUI("EmptyUI");
  menu->ShowDialoguePopup(dialogue);
}

// Ends the run once more, this time without the speech.
void EndRunAfterSpeech() {
  // Has to be set before EndRun, or the run's end would lead back to the speech.
  TutorialFlags::TUTDIAGBYPASSER = true;
  Range<RunLifecycle>()->EndRun();
}

// Fingers that miss a part of the weapon would turn it away from what the lesson points at.
void HoldView(bool isHeld) {
  const auto simulator = SimulatorMenus::GetSimManager();
  // LockSimCamera is told no wanted state, so it is called only when pivotLocked differs. Holding
  // a view that is already held changes nothing.
  if (simulator && simulator->pivotLocked != isHeld) Menu<SimulatorMenus>()->LockSimCamera();
}

}  // namespace

void TutorialEndings::TutorialStartFromDialogue() {
  MenuInterface::selfReference->tutorialHandler->StartTutorial();
}

void TutorialEndings::TutorialEndFromDialogue() {
  MenuInterface::selfReference->tutorialHandler->EndTutorialEvent();
}

void TutorialEndings::TutorialFinalEndFromDialogue() {
  TutorialEndFromDialogue();
  MenuInterface::selfReference->CheckDailyRewards();
}

// The lesson ends with a reload, so its rounds have to run out, and soon.
void TutorialEndings::TutorialSimOperation() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  simUiTutDarken->Hide(false);
  constexpr int LessonRounds = 5;
  if (!PlayerSettings::SIMULATOR_LIMITEDAMMO) menu->SetAmmoLimited();
  // Without a weapon manager the rounds stay as they are and the lesson still starts.
  if (const auto weapon = menu->GetSimWeaponManager()) weapon->SetAmmo(LessonRounds);
  HoldView(true);
  menu->RunSimTutorial();
  TutorialStartFromDialogue();
}

void TutorialEndings::HideSimOverlayTut() {
  // Lifts the overlay and the lock only; the ammunition limit set for the lesson stays.
  simUiTutDarken->Hide(true);
  HoldView(false);
}

void TutorialEndings::EndFirstPaidWithSpeech() {
  // With this flag set there is no speech, and the run and the tutorial event end at once.
  if (TutorialFlags::BEATABLETUT) return EndFirstPaidPartTwo();
  SpeakAfterRun({
      .name = Characters::RIVALNAME,
      .text = "Wow... I'm not gonna lie, a lot of people saw that.\n\n"
              "So you're the new guy everyone's talking about? From that pitiful display I doubt you'll last "
              "a week.\n\n"
              "Stick to videogames, brah. Leave the range to the pros.",
      .title = "SHOOTING BLANKS",
      .instruction = "",
      .first = {"OKAY", "EndFirstPaidPartTwo"},
      .second = {},
      .image = "marksman",
  });
}

// The dialogue above names this method as text, so a new name must also go there and into the
// OPERATIONS list.
void TutorialEndings::EndFirstPaidPartTwo() {
  EndRunAfterSpeech();
  TutorialEndFromDialogue();
}

void TutorialEndings::EndReloadTutWithSpeech() {
  SpeakAfterRun({
      .name = Characters::SHOPGIRLNAME,
      .text = "You're good!\n\n"
              "I think it's time you bought a weapon of your own.\n\n"
              "Come over to the WEAPON STORE and see if anything catches your eye.",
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
