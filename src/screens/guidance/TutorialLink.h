// The menu driver's hold on the tutorials.
#pragma once

#include "screens/guidance/Tutorial.h"
#include "state/MenuDriver.h"

class TutorialLink : public virtual MenuDriver {
 public:
  Ref<Tutorial> tutorialHandler;

  Ref<Tutorial> GetTutorialHandler() const { return tutorialHandler; }
  void ResetTutorialHandler();  // a new one takes the old one's place
  void GameLoadedFromSave();

 protected:
  void LinkTutorialHandler();
};
