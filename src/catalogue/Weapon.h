// A weapon of the catalogue, or an alternate finish of one: a skin with a name, a price and ratings of its
// own on the model of its source weapon.
#pragma once

#include "catalogue/StoreItem.h"
#include "engine/object/Shared.h"

struct EjectionProperty;
struct WeaponCharacteristics;
struct WeaponConfig;

struct Weapon : StoreItem {
  WeaponType weaponType = WeaponType::Assault;
  CaseType caseType = CaseType::Pistol;
  WeaponPack weaponPack = WeaponPack::None;
  bool itemPurchased = false;
  std::string packPath;  // the folder of its resources below "Guns/"
  Row<EjectionProperty> ejectionProperty;
  Shared<WeaponConfig> defaultConfig;  // its assembly until the player saves another
  Row<WeaponCharacteristics> characteristics;
  int weaponID = 0;            // its index in WEAPONS and in every array by weapon
  Array<int> camouflageIndex;  // by index in CAMOUFLAGES: 1 offered for this weapon, 0 not

  bool isAlternate = false;
  int sourceID = 0;
  std::string altMaterialname;
  Row<Weapon> sourceWeapon;

  float statMultiplier = 1;  // on all six ratings

  Weapon() : StoreItem(TypeOfItem::Weapon) {}
  Weapon(const Weapon& otherWeapon);  // the copy of an alternate finish is a weapon of its own
  Weapon& operator=(const Weapon&) = default;

  // Whose model it has: its source weapon's, or its own.
  const Weapon& Original() const { return isAlternate ? *sourceWeapon : *this; }

  std::string MaterialPath(const std::string& material) const {
    return "Guns/" + packPath + "/Materials/" + material;
  }

  // Whose id ownership goes by: what is bought for an alternate finish belongs to its source weapon.
  int OwnerID() const { return isAlternate ? sourceID : weaponID; }
};
