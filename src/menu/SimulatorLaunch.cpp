#include "menu/SimulatorLaunch.h"

#include "engine/Log.h"

void SimulatorLaunch::LoadSimulator() { NotBuilt("MenuInterface::LoadSimulator"); }

void SimulatorLaunch::OpenGun(Row<Weapon> weapon) { NotBuilt("MenuInterface::OpenGun"); }

Routine SimulatorLaunch::OpenGunSimDelay(Row<Weapon> weapon, Ref<SimSceneLoader> loader) {
  NotBuilt("MenuInterface::OpenGunSimDelay");
  co_return;
}
