#include "tutorials/TutorialHandler.h"

#include "engine/Log.h"

bool TutorialHandler::IsTutorialEnded() const {
  NotBuilt("TutorialHandler::IsTutorialEnded");
  return false;
}
