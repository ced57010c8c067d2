// Leads a new player through the game, step by step. The number of completed steps is kept with the player.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "tutorials/TutorialEvent.h"

class TutorialHandler final : public Component {
 public:
  std::vector<Ref<TutorialEvent>> tutorialEvents;  // in their order
  int tutorialEventIndex = 0;                      // of the present step; their number at the end
  int alliedTutorialStartPoint = 22;
  bool debugSkipAtStartup = false;  // begins behind the last step
  bool isInit = false;

  void Init();
  bool CheckActivation();  // asks the present step whether its moment has come
  void StartTutorial();
  void EndTutorialEvent();
  bool IsTutorialActive() const;
  bool IsTutorialActiveAtIndex(int atIndex) const;
  void SkipTutorial();
  void SaveTutorialStatus();  // with the player, not yet in the player's file
  bool IsTutorialEnded() const;
  bool IsAlliedTutorialActive() const;
  void SetTutorialEventIndex(int newIndex) { tutorialEventIndex = newIndex; }

  HAS_OPERATIONS(TutorialHandler)

 private:
  int Steps() const { return static_cast<int>(tutorialEvents.size()); }
  Ref<TutorialEvent> PresentStep() const {
    return tutorialEvents.at(static_cast<size_t>(tutorialEventIndex));
  }
};
