/*
 * Both methods hand their own qualified name to NotBuilt.
 */
#include "simulator/SimWeaponManager.h"

#include "engine/Log.h"

void SimWeaponManager::UpdateWeaponStats() { NotBuilt("SimWeaponManager::UpdateWeaponStats"); }

void SimWeaponManager::HideShells() { NotBuilt("SimWeaponManager::HideShells"); }
