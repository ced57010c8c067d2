#include "menu/TutorialEndings.h"

#include "menu/MenuInterface.h"
#include "range/SpawnedRangeHandler.h"
#include "state/GlobalControl.h"

namespace {

// A character speaks to the player at the end of a run, in place of its results.
void SpeakAfterRun(const Dialogue& dialogue) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  GlobalControl::CONTROLSLOCK = true;
  GlobalControl::CONTROLSENABLED = false;
  menu->RequestUI("EmptyUI");
  menu->ShowDialoguePopup(dialogue);
}

// Ends the run once more, this time without the speech.
void EndRunAfterSpeech() {
  GlobalControl::TUTDIAGBYPASSER = true;
  const Ref<SpawnedRangeHandler> range = GlobalControl::CURRENTRANGEHANDLER;
  range->Start(range->EndRun());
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

void TutorialEndings::TutorialSimOperation() {
  simUiTutDarken->Hide(false);
  MenuInterface::selfReference->RunSimTutorial();
  TutorialStartFromDialogue();
}

void TutorialEndings::HideSimOverlayTut() { simUiTutDarken->Hide(true); }

void TutorialEndings::EndFirstPaidWithSpeech() {
  if (GlobalControl::BEATABLETUT) return EndFirstPaidPartTwo();
  SpeakAfterRun({
      .name = GlobalControl::RIVALNAME,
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

void TutorialEndings::EndFirstPaidPartTwo() {
  EndRunAfterSpeech();
  TutorialEndFromDialogue();
}

void TutorialEndings::EndReloadTutWithSpeech() {
  SpeakAfterRun({
      .name = GlobalControl::SHOPGIRLNAME,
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
