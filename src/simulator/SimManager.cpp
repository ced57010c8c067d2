#include "simulator/SimManager.h"

#include <cstdlib>

#include "engine/Log.h"

void SimManager::Wake() { NotBuilt("SimManager::Wake"); }

void SimManager::FirstFrame() { NotBuilt("SimManager::FirstFrame"); }

void SimManager::EveryFrame() { NotBuilt("SimManager::EveryFrame"); }

void SimManager::SetTimeTracker(bool) { NotBuilt("SimManager::SetTimeTracker"); }

void SimManager::ToggleSlowMo() { NotBuilt("SimManager::ToggleSlowMo"); }

Routine SimManager::AnimationWait(Ref<SceneObject>) {
  NotBuilt("SimManager::AnimationWait");
  co_return;
}

void SimManager::RegisterModModeHandler(Ref<UpgradeModeManager>) {
  NotBuilt("SimManager::RegisterModModeHandler");
}

Routine SimManager::TouchPass() {
  NotBuilt("SimManager::TouchPass");
  co_return;
}

void SimManager::CastRay(Vector2) { NotBuilt("SimManager::CastRay"); }

void SimManager::HandleContact() { NotBuilt("SimManager::HandleContact"); }

void SimManager::HandleGUIContact() { NotBuilt("SimManager::HandleGUIContact"); }

void SimManager::ProcessInput() { NotBuilt("SimManager::ProcessInput"); }

void SimManager::HandleMultiTouch() { NotBuilt("SimManager::HandleMultiTouch"); }

Routine SimManager::HandleRelease() {
  NotBuilt("SimManager::HandleRelease");
  co_return;
}

Routine SimManager::TriggerTapZoom() {
  NotBuilt("SimManager::TriggerTapZoom");
  co_return;
}

void SimManager::TrackTime() { NotBuilt("SimManager::TrackTime"); }
