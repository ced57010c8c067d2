/*
 * Moves weapon configurations between their files, one per weapon, and the player record.
 * Collecting walks the weapon table and gathers what can be loaded; restoring writes a list back
 * to the files by way of the one configuration StorageManager has in use.
 */
#include "profile/WeaponConfigFiles.h"

#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "profile/BrokenSaves.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

std::string WeaponConfigFiles::ConfigFile(const Weapon& weapon) { return "Config_" + weapon.shortNameOfItem; }

Shared<WeaponConfig> WeaponConfigFiles::FindSavedConfig(Row<Weapon> weapon) {
  return BrokenSaves::LoadOrPutAside(StorageManager::loadConfig, ConfigFile(*weapon));
}

void WeaponConfigFiles::CollectWeaponConfigs() {
  const auto configs = Array<Shared<WeaponConfig>>::Empty();
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (!StorageManager::FileExists(ConfigFile(*weapon))) continue;
    DebugLog("Found a config : {}", weapon->shortNameOfItem);
    const auto config = FindSavedConfig(weapon);
    // The file exists but gave no configuration, so the weapon is left out.
    if (!config) continue;
    DebugLog("Loaded the config : {}", weapon->shortNameOfItem);
    // The table decides the number, whatever the file says; RestoreWeaponConfigs later finds the
    // weapon by it.
    config->weaponIndex = weapon->weaponID;
    configs.Append(config);
  }
  if (configs.Length() == 0) {
    DebugLog(" Storing a default config as none were found ");
    configs.Append(WeaponTables::weapon_M9->defaultConfig);
  }
  Player::Instance()->SetWeaponConfigs(configs);
}

void WeaponConfigFiles::RestoreWeaponConfigs(Array<Shared<WeaponConfig>> weaponConfigs) {
  const Row<Weapon> inUse = ActiveEquipment::ACTIVEWEAPON;
  // A copy, because weaponConfig follows each Use in the loop.
  auto held = StorageManager::weaponConfig;
  for (const auto& config : weaponConfigs) {
    if (config->weaponIndex < 0 || config->weaponIndex >= WeaponTables::WEAPONS.Length()) {
      Log::Error("a configuration names weapon {}, which there is not", config->weaponIndex);
      continue;
    }
    // saveConfig writes only the record in use, so each configuration has to take that place for
    // its save.
    StorageManager::Use(config);
    StorageManager::saveConfig(ConfigFile(*WeaponTables::WEAPONS[config->weaponIndex]));
    // The weapon in hand goes on with its restored configuration; otherwise the former one returns
    // after the loop.
    if (inUse && inUse->weaponID == config->weaponIndex) held = config;
  }
  StorageManager::Use(held);
}
