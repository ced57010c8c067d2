// What the buttons of tutorial dialogues do.
#pragma once

#include "engine/ui/Button.h"
#include "state/MenuDriver.h"

class TutorialEndings : public virtual MenuDriver {
 public:
  Bound<Button> simUiTutDarken{Screens, "SimulatorUI/SIMUI_TUTDARKEN"};

  void TutorialStartFromDialogue();
  void TutorialEndFromDialogue();
  void TutorialFinalEndFromDialogue();
  void TutorialSimOperation();
  void HideSimOverlayTut();

  // After the competition that can't be won, and after the first shots. The run ends when the player answers.
  void EndFirstPaidWithSpeech();
  void EndFirstPaidPartTwo();
  void EndReloadTutWithSpeech();
  void EndReloadTutPartTwo();

  HAS_OPERATIONS(TutorialEndings)
};
