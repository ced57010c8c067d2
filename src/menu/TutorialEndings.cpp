#include "menu/TutorialEndings.h"

#include "engine/Log.h"

void TutorialEndings::TutorialStartFromDialogue() { NotBuilt("MenuInterface::TutorialStartFromDialogue"); }

void TutorialEndings::TutorialEndFromDialogue() { NotBuilt("MenuInterface::TutorialEndFromDialogue"); }

void TutorialEndings::TutorialFinalEndFromDialogue() {
  NotBuilt("MenuInterface::TutorialFinalEndFromDialogue");
}

void TutorialEndings::TutorialSimOperation() { NotBuilt("MenuInterface::TutorialSimOperation"); }

void TutorialEndings::HideSimOverlayTut() { NotBuilt("MenuInterface::HideSimOverlayTut"); }

void TutorialEndings::EndFirstPaidWithSpeech() { NotBuilt("MenuInterface::EndFirstPaidWithSpeech"); }

void TutorialEndings::EndFirstPaidPartTwo() { NotBuilt("MenuInterface::EndFirstPaidPartTwo"); }

void TutorialEndings::EndReloadTutWithSpeech() { NotBuilt("MenuInterface::EndReloadTutWithSpeech"); }

void TutorialEndings::EndReloadTutPartTwo() { NotBuilt("MenuInterface::EndReloadTutPartTwo"); }
