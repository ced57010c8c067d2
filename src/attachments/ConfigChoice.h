// Which configuration a weapon is assembled from: that of a replay, of a loan, the player's saved one, or the
// weapon's default one where the others don't serve.
#pragma once

#include "catalogue/WeaponConfig.h"
#include "engine/object/Shared.h"

class ConfigChoice {
 public:
  Shared<WeaponConfig> weaponConfig;
  bool playbackWeapon = false, loanedWeapon = false;  // never saved as the player's own

  // True when a saved configuration no longer fits the weapon.
  static bool TestForConfigErrors(const WeaponConfig& savedConfig, const WeaponConfig& defaultConfig);

 protected:
  void ChooseConfig();  // also for everybody who asks for the active weapon's

 private:
  Shared<WeaponConfig> Read();
  static Shared<WeaponConfig> Rebuild(const Shared<WeaponConfig>& outdated);
};
