#include "simulator/SimManager.h"

#include "engine/Log.h"

void SimManager::ToggleCameraInput() { NotBuilt("SimManager::ToggleCameraInput"); }
