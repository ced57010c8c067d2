#include "tutorials/TutorialSkipStep.h"

#include "screens/TabBar.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

bool TutorialSkipStep::CheckForActivation() {
  Guidance::EndStep();
  return false;
}

void TutorialSkipStep::Run() { Guidance::EndStep(); }

void TutorialChallenge::Complete() {
  using T = TutorialFlags;
  T::CHALLENGETUTORIALON = T::CHALLENGETUTORIALONVIEW = T::CHALLENGETUTORIALACCEPTED = false;
  if (GameFlow::CURRENTGAMEMODE == GameMode::ChallengeRange) Menu<TabBar>()->TabBarShowBack();
}
