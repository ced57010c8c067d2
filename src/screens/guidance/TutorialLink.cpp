/*
 * Keeps the reference to the tutorial handler, which lives below the global control object, and
 * sets its step from the player's saved stage.
 */
#include "screens/guidance/TutorialLink.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "profile/Player.h"
#include "screens/TabBar.h"

void TutorialLink::LinkTutorialHandler() {
  if (const auto handler = Find("/_GlobalControl/_TutorialHandler")) {
    tutorialHandler = handler->Get<Tutorial>();
  }
}

void TutorialLink::ResetTutorialHandler() {
  if (tutorialHandler) Destroy(tutorialHandler->object);
  const auto handler =
      Instantiate(Resources::LoadTemplate("UI-Prefabs/_TutorialHandler"), Find("/_GlobalControl"));
  // LinkTutorialHandler looks the handler up by this path and name, so a replacement must bear it
  // too.
  handler->Rename("_TutorialHandler");
  tutorialHandler = handler->Get<Tutorial>();
}

void TutorialLink::GameLoadedFromSave() {
  Menu<TabBar>()->UpdateTabBar();
  if (tutorialHandler) tutorialHandler->tutorialEventIndex = Player::Instance()->tutorialStage;
}
