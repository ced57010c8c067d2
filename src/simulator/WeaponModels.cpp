/*
 * Each method only passes its own qualified name to NotBuilt and ignores its arguments;
 * LoadGunMesh then yields an empty reference.
 */
#include "simulator/WeaponModels.h"

#include <cstdlib>

#include "engine/Log.h"

Ref<SceneObject> WeaponModels::LoadGunMesh(Row<Weapon>) {
  NotBuilt("WeaponModels::LoadGunMesh");
  return {};
}

void WeaponModels::SubstituteWeaponMaterial(Ref<SceneObject>, const std::string&) {
  NotBuilt("WeaponModels::SubstituteWeaponMaterial");
}

void WeaponModels::InitWeaponSlide(Ref<SceneObject>) { NotBuilt("WeaponModels::InitWeaponSlide"); }
