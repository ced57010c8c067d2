/*
 * Changes the private equipment state that the rest of the game reads through the constant
 * references in the header.
 */
#include "state/ActiveEquipment.h"

#include <utility>

void ActiveEquipment::TakeWeapon(Row<Weapon> weapon) { weapon_ = weapon; }
// Only one weapon is remembered: whoever holds A and borrows B, then C, gets B back from
// ReturnWeapon.
void ActiveEquipment::BorrowWeapon(Row<Weapon> weapon) { previousWeapon_ = std::exchange(weapon_, weapon); }
void ActiveEquipment::ReturnWeapon() { weapon_ = previousWeapon_; }
void ActiveEquipment::Fit(const Fittings& fittings) { fittings_ = fittings; }

void ActiveEquipment::LookAtWeapon(Row<Weapon> weapon) { displayedWeapon_ = weapon; }
void ActiveEquipment::RequireItem(Row<StoreItem> item) { requiredItem_ = item; }
void ActiveEquipment::ForgetRequiredItem() { requiredItem_ = nullptr; }

void ActiveEquipment::ForgetPlayer() {
  weapon_ = previousWeapon_ = displayedWeapon_ = nullptr;
  fittings_ = {};
}
