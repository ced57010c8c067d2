#include "attachments/SimGUIFunctions.h"

#include "engine/Log.h"

void SimGUIFunctions::SetIndicatorDisplay(bool isShown) { NotBuilt("SimGUIFunctions::SetIndicatorDisplay"); }
