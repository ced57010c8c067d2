/*
 * On quitting the simulator, saves the active weapon's configuration and then updates its stats;
 * in other modes it does nothing.
 */
#include "simulator/weapon/SimWeaponManager.h"

#include "catalogue/Weapon.h"
#include "profile/Books.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

void SimWeaponManager::Quitting() {
  if (GameFlow::CURRENTGAMEMODE != GameMode::Simulator) return;
  // Lives until the method returns, so it spans both steps.
  const Books change;
  // With what is folded.
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
  UpdateWeaponStats();
}
