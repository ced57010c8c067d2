#include "menu/SupportCodes.h"

#include "engine/Log.h"

void SupportCodes::DebugCode(const std::string& debugCode) { NotBuilt("MenuInterface::DebugCode"); }

void SupportCodes::SetDebugMode(bool active, bool onscreen) { NotBuilt("MenuInterface::SetDebugMode"); }
