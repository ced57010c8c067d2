// What the buttons of tutorial dialogues do.
#pragma once

#include "engine/ui/Button.h"
#include "screens/Ways.h"

class TutorialEndings : public virtual Ways {
 public:
  Bound<Button> simUiTutDarken{Screens, "SimulatorUI/SIMUI_TUTDARKEN"};

  void TutorialStartFromDialogue();
  void TutorialEndFromDialogue();
  void TutorialFinalEndFromDialogue();
  void TutorialSimOperation();
  void HideSimOverlayTut();
  void PointAtUpgrades() override;

  // After the competition that can't be won, and after the first shots. The run ends when the player answers.
  void EndFirstPaidWithSpeech();
  void EndFirstPaidPartTwo();
  void EndReloadTutWithSpeech();
  void EndReloadTutPartTwo();

  HAS_OPERATIONS(TutorialEndings)
};
