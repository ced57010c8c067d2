/*
 * Finds the model for a weapon's picture: a modelled weapon is shown as it is, a finish as its
 * source weapon with its own material on every mesh below it.
 */
#include "content/WeaponPicture.h"

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

// A finish is its source weapon in another coat.
Ref<SceneObject> WeaponPicture::Model(const Ref<SceneObject>& studio) const {
  if (Weapons::Find(weapon)) return Weapons::Show(weapon, studio);
  const Row<Weapon> finish = FindWeapon(weapon);
  // Unknown names, and weapons without a model that aren't a finish, give null.
  if (!finish || !finish->isAlternate) return nullptr;
  const auto model = Weapons::Show(finish->sourceWeapon->shortNameOfItem, studio);
  const auto coat =
      Resources::Load<Material>("Guns/" + finish->packPath + "/Materials/" + finish->altMaterialname);
  // Without its coat the finish appears in the source weapon's own look.
  if (!model || !coat) return model;
  for (const Ref<MeshRenderer>& part : model->GetAllBelow<MeshRenderer>()) part->SetSharedMaterial(coat);
  return model;
}
