// The configuration files of the weapons.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Weapon;
struct WeaponConfig;

class WeaponConfigFiles {
 public:
  static std::string ConfigFile(const Weapon& weapon);
  // None without a file. One that can't be read is put aside and counts as missing.
  static Shared<WeaponConfig> FindSavedConfig(Row<Weapon> weapon);

  static void CollectWeaponConfigs();  // into the player record
  static void RestoreWeaponConfigs(Array<Shared<WeaponConfig>> weaponConfigs);
};
