#include "content/WeaponPicture.h"

#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

// A finish is its source weapon in another coat.
Ref<SceneObject> WeaponPicture::Model(const Ref<SceneObject>& studio) const {
  if (Weapons::Find(weapon)) return Weapons::Show(weapon, studio);
  for (const Row<Weapon>& row : WeaponTables::WEAPONS) {
    if (!row->isAlternate || row->shortNameOfItem != weapon) continue;
    const auto model = Weapons::Show(row->sourceWeapon->shortNameOfItem, studio);
    const auto coat =
        Resources::Load<Material>("Guns/" + row->packPath + "/Materials/" + row->altMaterialname);
    if (!model || !coat) return model;
    for (const Ref<MeshRenderer>& part : model->GetAllBelow<MeshRenderer>()) part->SetSharedMaterial(coat);
    return model;
  }
  return nullptr;
}
