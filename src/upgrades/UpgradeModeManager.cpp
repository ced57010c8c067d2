#include "upgrades/UpgradeModeManager.h"

#include <cstdlib>

#include "engine/Log.h"

void UpgradeModeManager::TouchCategorySelected(const std::string&) {
  NotBuilt("UpgradeModeManager::TouchCategorySelected");
}

void UpgradeModeManager::HighlightRailButton() { NotBuilt("UpgradeModeManager::HighlightRailButton"); }
