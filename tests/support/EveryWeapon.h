// The short names of all weapons but alternate finishes, for tests that go through them one by one.
#pragma once

#include <string>
#include <vector>

#include "catalogue/Catalogue.h"
#include "catalogue/WeaponTables.h"

inline std::vector<std::string> EveryWeapon() {
  BuildCatalogue();
  std::vector<std::string> names;
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    if (!weapon->isAlternate) names.push_back(weapon->shortNameOfItem);
  }
  return names;
}
