#include "tutorials/TutorialEvent.h"

#include "engine/Log.h"

bool TutorialEvent::CheckForActivation() {
  NotBuilt("TutorialEvent::CheckForActivation");
  return {};
}

void TutorialEvent::Init() { NotBuilt("TutorialEvent::Init"); }

void TutorialEvent::Run() { NotBuilt("TutorialEvent::Run"); }

void TutorialEvent::Complete() { NotBuilt("TutorialEvent::Complete"); }
