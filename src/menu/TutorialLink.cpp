#include "menu/TutorialLink.h"

#include "engine/Log.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"

void TutorialLink::ResetTutorialHandler() { NotBuilt("MenuInterface::ResetTutorialHandler"); }

void TutorialLink::GameLoadedFromSave() {
  MenuInterface::selfReference->UpdateTabBar();
  if (tutorialHandler) tutorialHandler->tutorialEventIndex = Player::Instance()->tutorialStage;
}
