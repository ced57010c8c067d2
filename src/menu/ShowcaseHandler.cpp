#include "menu/ShowcaseHandler.h"

#include "engine/Log.h"

void ShowcaseHandler::LinkSimHandler(Ref<SimManager>) { NotBuilt("ShowcaseHandler::LinkSimHandler"); }

void ShowcaseHandler::ChangeShowcaseMode(ShowcaseMode) { NotBuilt("ShowcaseHandler::ChangeShowcaseMode"); }

void ShowcaseHandler::ReturnToPreviousMode() { NotBuilt("ShowcaseHandler::ReturnToPreviousMode"); }

bool ShowcaseHandler::IsShowcaseTrackingTime() const {
  NotBuilt("ShowcaseHandler::IsShowcaseTrackingTime");
  return false;
}

void ShowcaseHandler::SetShowcaseForUpgrades(bool) { NotBuilt("ShowcaseHandler::SetShowcaseForUpgrades"); }

void ShowcaseHandler::DestroyShowcaseHandler() { NotBuilt("ShowcaseHandler::DestroyShowcaseHandler"); }
