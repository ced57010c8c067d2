#include "menu/ShowcaseHandler.h"

#include "engine/Log.h"

void ShowcaseHandler::ChangeShowcaseMode(ShowcaseMode newMode) {
  NotBuilt("ShowcaseHandler::ChangeShowcaseMode");
}

void ShowcaseHandler::ReturnToPreviousMode() { NotBuilt("ShowcaseHandler::ReturnToPreviousMode"); }

void ShowcaseHandler::SetShowcaseForUpgrades(bool isForUpgrades) {
  NotBuilt("ShowcaseHandler::SetShowcaseForUpgrades");
}

void ShowcaseHandler::DestroyShowcaseHandler() { NotBuilt("ShowcaseHandler::DestroyShowcaseHandler"); }
