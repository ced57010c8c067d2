/*
 * Searches the weapon table from the front for an exact match, so the first of several equal names
 * wins.
 */
#include "catalogue/FindWeapon.h"

#include <algorithm>

#include "catalogue/WeaponTables.h"

Row<Weapon> FindWeapon(std::string_view shortName) {
  const auto& all = WeaponTables::WEAPONS;
  const auto found = std::ranges::find_if(
      all, [&](const Row<Weapon>& weapon) { return weapon->shortNameOfItem == shortName; });
  return found == all.end() ? nullptr : *found;
}
