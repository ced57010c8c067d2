#include "menu/SimulatorMenus.h"

#include "engine/Log.h"

void SimulatorMenus::HandleSimInterface(ModMode mode) { NotBuilt("MenuInterface::HandleSimInterface"); }

void SimulatorMenus::SetSimTabBarState(ModMode mode) { NotBuilt("MenuInterface::SetSimTabBarState"); }

void SimulatorMenus::ToggleSimMyGuns(bool fromList) { NotBuilt("MenuInterface::ToggleSimMyGuns"); }

void SimulatorMenus::ExitSimulatorMenu() { NotBuilt("MenuInterface::ExitSimulatorMenu"); }

void SimulatorMenus::RunSimTutorial() { NotBuilt("MenuInterface::RunSimTutorial"); }

void SimulatorMenus::EndSimTutorial() { NotBuilt("MenuInterface::EndSimTutorial"); }
