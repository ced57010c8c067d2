#include "range/LoanedWeapon.h"

#include <tuple>

#include "catalogue/Weapon.h"
#include "economy/WeaponRatings.h"
#include "state/ActiveEquipment.h"

namespace {

// What the weapon in use carries. Events ask for some of it before the player's own one is put together
// again.
auto Carried() {
  return std::tie(ActiveEquipment::ACTIVESCOPE, ActiveEquipment::SECONDARYSCOPE,
                  ActiveEquipment::ACTIVELAUNCHER, ActiveEquipment::ACTIVEFLASHLIGHT);
}
std::tuple<Row<Attachment>, Row<Attachment>, Row<Attachment>, Row<Attachment>> carriedBefore;

}  // namespace

void LoanedWeapon::EquipLoanedWeapon() {
  const bool isLentAlready = equippedLoan && ActiveEquipment::ACTIVEWEAPON == equippedLoan;
  if (!isLentAlready) {
    previousWeapon = ActiveEquipment::ACTIVEWEAPON;
    carriedBefore = Carried();
  }
  ActiveEquipment::PREVIOUSWEAPON =
      ActiveEquipment::ACTIVEWEAPON;  // which the end of a replay takes up again
  ActiveEquipment::ACTIVEWEAPON = equippedLoan = loanedWeapon;
  WeaponRatings::SaveExistingConfig(ActiveEquipment::ACTIVEWEAPON);
}

void LoanedWeapon::ResetLoanedWeapon() {
  if (!WeaponRatings::previousConfig)
    WeaponRatings::SaveExistingConfig(ActiveEquipment::ACTIVEWEAPON);  // a replay has used it up
  WeaponRatings::ResetLoanedWeaponStats(ActiveEquipment::ACTIVEWEAPON->weaponID);
  ActiveEquipment::ACTIVEWEAPON = previousWeapon;
  if (equippedLoan) Carried() = carriedBefore;
  isUsingLoanedWeapon = false;
  equippedLoan = nullptr;
}
