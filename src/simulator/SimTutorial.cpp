#include "simulator/SimTutorial.h"

#include <cstdlib>

#include "engine/Log.h"

void SimTutorial::RunTutorial() { NotBuilt("SimTutorial::RunTutorial"); }

void SimTutorial::RunEndlessTutorial() { NotBuilt("SimTutorial::RunEndlessTutorial"); }

void SimTutorial::EndTutorial() { NotBuilt("SimTutorial::EndTutorial"); }

void SimTutorial::ToggleTutorial() { NotBuilt("SimTutorial::ToggleTutorial"); }

int SimTutorial::GetTutorialStep(int) const {
  NotBuilt("SimTutorial::GetTutorialStep");
  return {};
}

bool SimTutorial::CheckTutorialCriteria(int) const {
  NotBuilt("SimTutorial::CheckTutorialCriteria");
  return {};
}

void SimTutorial::UpdateTutorialText(int) { NotBuilt("SimTutorial::UpdateTutorialText"); }

void SimTutorial::SetTutorialModel(SimTutModel) { NotBuilt("SimTutorial::SetTutorialModel"); }
