// The menu driver's hold on the tutorials.
#pragma once

#include "shell/MenuDriver.h"
#include "tutorials/TutorialHandler.h"

class TutorialLink : public virtual MenuDriver {
 public:
  Ref<TutorialHandler> tutorialHandler;

  Ref<TutorialHandler> GetTutorialHandler() const { return tutorialHandler; }
  void ResetTutorialHandler();  // a new one takes the old one's place
  void GameLoadedFromSave();

 protected:
  void LinkTutorialHandler();
};
