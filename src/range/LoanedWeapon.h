// Puts the weapon that an event lends into the player's hands, and the player's own one back. Which weapon
// that is, EventLoans says.
#pragma once

#include "catalogue/EventLoans.h"

class LoanedWeapon {
 public:
  // The player's own weapon comes back at the end, also when a replay lends the weapon once more.
  static void EquipLoanedWeapon();
  static void ResetLoanedWeapon();
  static void SetPreviousWeapon(Row<Weapon> weapon) { previousWeapon = weapon; }
  static Row<Weapon> GetPreviousWeapon() { return previousWeapon; }

 private:
  static inline Row<Weapon> previousWeapon;
  static inline Row<Weapon> equippedLoan;  // until it is given back
};
