#include "range/LoanedWeapon.h"

#include "catalogue/EventLoans.h"
#include "catalogue/Weapon.h"
#include "economy/WeaponRatings.h"
#include "state/ActiveEquipment.h"

namespace {

// Events ask for some of it before the player's own weapon is put together again.
Fittings fittedBefore;

}  // namespace

void LoanedWeapon::EquipLoanedWeapon() {
  const bool isLentAlready = equippedLoan && ActiveEquipment::ACTIVEWEAPON == equippedLoan;
  if (!isLentAlready) {
    previousWeapon = ActiveEquipment::ACTIVEWEAPON;
    fittedBefore = ActiveEquipment::FITTINGS;
  }
  equippedLoan = EventLoans::GetLoanedWeapon();  // which the end of a replay returns
  ActiveEquipment::BorrowWeapon(equippedLoan);
  WeaponRatings::SaveExistingConfig(ActiveEquipment::ACTIVEWEAPON);
}

void LoanedWeapon::ResetLoanedWeapon() {
  if (!WeaponRatings::previousConfig)
    WeaponRatings::SaveExistingConfig(ActiveEquipment::ACTIVEWEAPON);  // a replay has used it up
  WeaponRatings::ResetLoanedWeaponStats(ActiveEquipment::ACTIVEWEAPON->weaponID);
  ActiveEquipment::TakeWeapon(previousWeapon);
  if (equippedLoan) ActiveEquipment::Fit(fittedBefore);
  EventLoans::UseLoan(false);
  equippedLoan = nullptr;
}
