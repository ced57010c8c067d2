#include "attachments/SimGUIFunctions.h"

#include <cstdlib>

#include "engine/Log.h"

void SimGUIFunctions::Wake() { NotBuilt("SimGUIFunctions::Wake"); }

void SimGUIFunctions::Destroyed() { NotBuilt("SimGUIFunctions::Destroyed"); }

void SimGUIFunctions::RegisterNativeStock(Ref<SceneObject>) {
  NotBuilt("SimGUIFunctions::RegisterNativeStock");
}

void SimGUIFunctions::ToggleSimTriggers(bool) { NotBuilt("SimGUIFunctions::ToggleSimTriggers"); }

void SimGUIFunctions::ShowTutorialText(bool) { NotBuilt("SimGUIFunctions::ShowTutorialText"); }

void SimGUIFunctions::SetTutorialText(const std::string&) { NotBuilt("SimGUIFunctions::SetTutorialText"); }

void SimGUIFunctions::FindAttachPoints() { NotBuilt("SimGUIFunctions::FindAttachPoints"); }

void SimGUIFunctions::FindUpgradePoints() { NotBuilt("SimGUIFunctions::FindUpgradePoints"); }
