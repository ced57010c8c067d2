#include "attachments/SimGUIFunctions.h"

#include "engine/Log.h"

void SimGUIFunctions::SetIndicatorDisplay(bool) { NotBuilt("SimGUIFunctions::SetIndicatorDisplay"); }
