/*
 * Keeps tutorialHandler pointing at the scene's tutorial object, whether found there or made anew,
 * and hands it the saved tutorial stage after a load.
 */
#include "menu/TutorialLink.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/TabBar.h"
#include "profile/Player.h"
#include "state/GlobalControl.h"

void TutorialLink::LinkTutorialHandler() {
  if (const auto handler = Find("/_GlobalControl/_TutorialHandler")) {
    tutorialHandler = handler->Get<TutorialHandler>();
  }
}

void TutorialLink::ResetTutorialHandler() {
  if (tutorialHandler) Destroy(tutorialHandler->object);
  const auto handler = Instantiate(Resources::LoadTemplate("UI-Prefabs/_TutorialHandler"),
                                   GlobalControl::SELFREFERENCE->object);
  // LinkTutorialHandler finds the object by this name under _GlobalControl, so the new copy has to
  // carry it.
  handler->Rename("_TutorialHandler");
  tutorialHandler = handler->Get<TutorialHandler>();
}

void TutorialLink::GameLoadedFromSave() {
  Menu<TabBar>()->UpdateTabBar();
  if (tutorialHandler) tutorialHandler->tutorialEventIndex = Player::Instance()->tutorialStage;
}
