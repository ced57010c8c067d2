#include "content/pictures/WeaponPicture.h"

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/weapons/Weapons.h"
#include "simulator/weapon/WeaponModels.h"

// A finish is its source weapon in another coat.
Ref<SceneObject> WeaponPicture::Model(const Ref<SceneObject>& studio) const {
  if (Weapons::Find(weapon)) return Weapons::Show(weapon, studio);
  const Row<Weapon> finish = FindWeapon(weapon);
  if (!finish || !finish->isAlternate) return nullptr;
  const auto model = Weapons::Show(finish->sourceWeapon->shortNameOfItem, studio);
  if (model) {
    WeaponModels::SubstituteWeaponMaterial(model, finish->MaterialPath(finish->altMaterialname));
  }
  return model;
}

bool WeaponPicture::IsReady() const {
  const Row<Weapon> known = FindWeapon(weapon);
  return Weapons::IsBuilt(known ? known->Original().shortNameOfItem : weapon);
}
