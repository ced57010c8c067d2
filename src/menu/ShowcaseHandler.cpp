#include "menu/ShowcaseHandler.h"

#include "engine/Log.h"

void ShowcaseHandler::ChangeShowcaseMode(ShowcaseMode) { NotBuilt("ShowcaseHandler::ChangeShowcaseMode"); }

void ShowcaseHandler::ReturnToPreviousMode() { NotBuilt("ShowcaseHandler::ReturnToPreviousMode"); }

void ShowcaseHandler::SetShowcaseForUpgrades(bool) { NotBuilt("ShowcaseHandler::SetShowcaseForUpgrades"); }

void ShowcaseHandler::DestroyShowcaseHandler() { NotBuilt("ShowcaseHandler::DestroyShowcaseHandler"); }
