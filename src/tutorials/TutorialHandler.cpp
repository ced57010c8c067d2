#include "tutorials/TutorialHandler.h"

#include "engine/Log.h"

bool TutorialHandler::IsTutorialEnded() const {
  NotBuilt("TutorialHandler::IsTutorialEnded");
  return false;
}

void TutorialHandler::Init() { NotBuilt("TutorialHandler::Init"); }

bool TutorialHandler::CheckActivation() {
  NotBuilt("TutorialHandler::CheckActivation");
  return {};
}

void TutorialHandler::StartTutorial() { NotBuilt("TutorialHandler::StartTutorial"); }

void TutorialHandler::EndTutorialEvent() { NotBuilt("TutorialHandler::EndTutorialEvent"); }

bool TutorialHandler::IsTutorialActive() {
  NotBuilt("TutorialHandler::IsTutorialActive");
  return {};
}

bool TutorialHandler::IsTutorialActiveAtIndex(int atIndex) {
  NotBuilt("TutorialHandler::IsTutorialActiveAtIndex");
  return {};
}

void TutorialHandler::SkipTutorial() { NotBuilt("TutorialHandler::SkipTutorial"); }

void TutorialHandler::SaveTutorialStatus() { NotBuilt("TutorialHandler::SaveTutorialStatus"); }

bool TutorialHandler::IsAlliedTutorialActive() const {
  NotBuilt("TutorialHandler::IsAlliedTutorialActive");
  return {};
}
