// Repairs a missing active weapon with the first one that the player bought.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Row.h"

struct Weapon;

class ActiveWeaponHandler final : public Component {
 public:
  static Row<Weapon> GetActiveWeapon();
  static void SetActiveWeapon(Row<Weapon> newWeapon);  // leaves the player record alone
  static bool CheckActiveWeapon();                     // repairs it when there is none; always false
  static void ResetActiveWeapon();
  void ClearActiveWeapon();

  void FirstFrame() override;
  HAS_OPERATIONS(ActiveWeaponHandler)
};
