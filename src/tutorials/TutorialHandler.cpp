#include "tutorials/TutorialHandler.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "profile/Player.h"
#include "state/DebugMode.h"

void TutorialHandler::Init() {
  DebugLog("Initialising TutorialHandler");
  tutorialEventIndex = std::max(Player::Instance()->tutorialStage, 0);
  if (debugSkipAtStartup) {
    tutorialEventIndex = Steps();
    SaveTutorialStatus();
  }
  isInit = true;
}

bool TutorialHandler::CheckActivation() {
  if (!isInit) Init();
  return !IsTutorialEnded() && PresentStep()->CheckForActivation();
}

void TutorialHandler::StartTutorial() {
  if (!isInit) Init();
  if (!IsTutorialEnded()) PresentStep()->Run();
}

void TutorialHandler::EndTutorialEvent() {
  if (!isInit || IsTutorialEnded()) return;
  PresentStep()->Complete();
  ++tutorialEventIndex;
  SaveTutorialStatus();
  Player::Save();
  CheckActivation();  // which may end the next one too
}

bool TutorialHandler::IsTutorialActive() const {
  return isInit && !IsTutorialEnded() && PresentStep()->GetIsActive();
}

bool TutorialHandler::IsTutorialActiveAtIndex(int atIndex) const {
  return IsTutorialActive() && atIndex == tutorialEventIndex;
}

void TutorialHandler::SkipTutorial() {
  if (!isInit) return;
  EndTutorialEvent();
  tutorialEventIndex = Steps();
  SaveTutorialStatus();
}

void TutorialHandler::SaveTutorialStatus() { Player::Instance()->tutorialStage = tutorialEventIndex; }

bool TutorialHandler::IsTutorialEnded() const { return tutorialEventIndex >= Steps(); }

bool TutorialHandler::IsAlliedTutorialActive() const {
  return tutorialEventIndex >= alliedTutorialStartPoint && tutorialEventIndex <= Steps();
}

OPERATIONS(TutorialHandler, SkipTutorial)
