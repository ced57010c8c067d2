// What screens ask of the tutorial: how far the player is, and to go on.
#pragma once

#include "engine/object/Component.h"
#include "state/TutorialIndex.h"

class Tutorial : public Component {
 public:
  int tutorialEventIndex = TutorialIndex::Aiming;  // of the present step; their number at the end
  int alliedTutorialStartPoint = TutorialIndex::AlliedWeapon;
  bool debugSkipAtStartup = false;  // begins behind the last step

  virtual bool CheckActivation() = 0;  // asks the present step whether its moment has come
  virtual void StartTutorial() = 0;
  virtual void EndTutorialEvent() = 0;
  virtual bool IsTutorialEnded() const = 0;
  virtual bool IsAlliedTutorialActive() const = 0;
};
