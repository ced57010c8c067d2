// Repairs a missing active weapon with the first one that the player bought.
#pragma once

class ActiveWeaponHandler {
 public:
  static void CheckActiveWeapon();
  static void ResetActiveWeapon();
};
