/*
 * Copies a weapon by assignment, then clears its purchase status and its alternate-finish fields.
 */
#include "catalogue/Weapon.h"

Weapon::Weapon(const Weapon& otherWeapon) : StoreItem() {
  *this = otherWeapon;
  typeOfItem = TypeOfItem::Weapon;
  itemPurchaseStatus = nullptr;
  globalPurchase = false;
  isAlternate = false;
  sourceID = 0;
  altMaterialname.clear();
  sourceWeapon = nullptr;
}
