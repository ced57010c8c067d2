// Leads a new player through the game, step by step. The number of completed steps is kept with the player.
#pragma once

#include <vector>

#include "screens/guidance/Tutorial.h"
#include "tutorials/TutorialEvent.h"

class TutorialHandler final : public Tutorial {
 public:
  std::vector<Ref<TutorialEvent>> tutorialEvents;  // in their order
  bool isInit = false;

  void Init();
  bool CheckActivation() override;
  void StartTutorial() override;
  void EndTutorialEvent() override;
  bool IsTutorialActive() const;
  bool IsTutorialActiveAtIndex(int atIndex) const;
  void SkipTutorial();
  void SaveTutorialStatus();  // with the player, not yet in the player's file
  bool IsTutorialEnded() const override;
  bool IsAlliedTutorialActive() const override;
  void SetTutorialEventIndex(int newIndex) { tutorialEventIndex = newIndex; }

  HAS_OPERATIONS(TutorialHandler)

 private:
  int Steps() const { return static_cast<int>(tutorialEvents.size()); }
  Ref<TutorialEvent> PresentStep() const {
    return tutorialEvents.at(static_cast<size_t>(tutorialEventIndex));
  }
};
