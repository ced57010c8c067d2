#include "content/WeaponPicture.h"

#include "content/weapons/Weapons.h"

Ref<SceneObject> WeaponPicture::Model(const Ref<SceneObject>& studio) const {
  return Weapons::Find(weapon) ? Weapons::Show(weapon, studio) : nullptr;
}
