#include "menu/SimulatorMenus.h"

#include "engine/object/Operations.h"
#include "menu/LandingScreen.h"

void SimulatorMenus::HandleSimInterface(ModMode) { NotBuilt("MenuInterface::HandleSimInterface"); }

void SimulatorMenus::SetSimTabBarState(ModMode) { NotBuilt("MenuInterface::SetSimTabBarState"); }

void SimulatorMenus::ToggleSimMyGuns() {
  ToggleWeaponRibbon(false);
  Menu<LandingScreen>()->newGuns->SetActive(false);
}

void SimulatorMenus::ToggleWeaponRibbon(bool) { NotBuilt("MenuInterface::ToggleWeaponRibbon"); }

void SimulatorMenus::ExitSimulatorMenu() { NotBuilt("MenuInterface::ExitSimulatorMenu"); }

void SimulatorMenus::RunSimTutorial() { NotBuilt("MenuInterface::RunSimTutorial"); }

void SimulatorMenus::EndSimTutorial() { NotBuilt("MenuInterface::EndSimTutorial"); }

OPERATIONS(SimulatorMenus, ExitSimulatorMenu, ToggleSimMyGuns)
