/*
 * A poll or a run ends such a step at once, and the poll answers false as nothing has begun.
 */
#include "tutorials/TutorialSkipStep.h"

#include "screens/TabBar.h"
#include "state/GameFlow.h"
#include "tutorials/Guidance.h"

bool TutorialSkipStep::CheckForActivation() {
  Guidance::EndStep();
  return false;
}

void TutorialSkipStep::Run() { Guidance::EndStep(); }

void TutorialChallenge::Complete() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::ChallengeRange) Menu<TabBar>()->TabBarShowBack();
}
