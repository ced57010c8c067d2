// All weapons' configuration files at once.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Shared.h"

struct WeaponConfig;

class WeaponConfigFiles {
 public:
  static void CollectWeaponConfigs();  // into the player record
  static void RestoreWeaponConfigs(Array<Shared<WeaponConfig>> weaponConfigs);
};
