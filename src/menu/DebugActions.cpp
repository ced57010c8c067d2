#include "menu/DebugActions.h"

#include "engine/Log.h"

void DebugActions::DebugDelPlayPref() { NotBuilt("MenuInterface::DebugDelPlayPref"); }

void DebugActions::DebugDelStorData() { NotBuilt("MenuInterface::DebugDelStorData"); }

void DebugActions::DebugLemonSoliloquy() { NotBuilt("MenuInterface::DebugLemonSoliloquy"); }

void DebugActions::DebugAddExtraData() { NotBuilt("MenuInterface::DebugAddExtraData"); }

void DebugActions::DebugShowExtraData() { NotBuilt("MenuInterface::DebugShowExtraData"); }

void DebugActions::DebugLogOffer() { NotBuilt("MenuInterface::DebugLogOffer"); }

void DebugActions::DebugShowPopup() { NotBuilt("MenuInterface::DebugShowPopup"); }

void DebugActions::DebugLevelUp(int newLevel) { NotBuilt("MenuInterface::DebugLevelUp"); }
