// Changes what the player uses.
#pragma once

#include "engine/object/Row.h"

struct AttributeUpgrade;
struct Weapon;

class Equipping {
 public:
  // None, or a negative id, leaves no active weapon. The player is not saved.
  static void EquipWeapon(int weaponID);
  static void EquipWeapon(Row<Weapon> newWeapon);

  // For the active weapon, whose configuration is not saved.
  static Row<AttributeUpgrade> GetAmmoTypeInUse();
  static void EquipAmmo(Row<AttributeUpgrade> ammoToEquip);
};
