// Loads weapons' models for the simulator, the showcase and the ranges.
#pragma once

#include <string>

#include "engine/object/Ref.h"
#include "engine/object/Row.h"
#include "engine/object/SceneObject.h"

struct Weapon;

class WeaponModels {
 public:
  static std::string PathOf(const Weapon& weapon);  // where its model is kept
  static Ref<SceneObject> LoadGunMesh(Row<Weapon> weaponToLoad);
  static void SubstituteWeaponMaterial(Ref<SceneObject> weaponObject, const std::string& materialPath);
  static void InitWeaponSlide(Ref<SceneObject> loadedWeapon);  // the one to handle, or the range's
};
