/*
 * Gives a step that overrides nothing its defaults: the methods only log, and the check answers
 * false, so its moment never comes.
 */
#include "tutorials/TutorialEvent.h"

#include "engine/Log.h"

bool TutorialEvent::CheckForActivation() {
  Log::Info("{} waits for nothing", Describe());
  return false;
}

void TutorialEvent::Init() { Log::Info("{} begins", Describe()); }

void TutorialEvent::Run() { Log::Info("{} runs", Describe()); }

void TutorialEvent::Complete() { Log::Info("{} is complete", Describe()); }
