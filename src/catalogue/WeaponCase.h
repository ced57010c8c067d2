// One display case of the dealer's shop.
#pragma once

#include "catalogue/Weapon.h"
#include "engine/object/Ref.h"
#include "engine/object/Shared.h"
#include "engine/render/Material.h"

class SceneObject;

struct WeaponCase {
  Row<Weapon> myWeapon;
  std::string myName;
  Ref<SceneObject> myCase, myReflection;  // the model and its mirror image
  Ref<SceneObject> myFoam;                // the insert that the weapon lies in
  std::string foamPath;
  Shared<Material> myMaterial;
  Ref<SceneObject> myNode;  // the root
  CaseType caseType = CaseType::Pistol;
  bool caseOpen = false;
  float focusTime = 0;
  float myAngle = 0;
  Ref<SceneObject> myProps;
  std::string myDesc;
  bool isTimeGated = false;  // the weapon's delivery was pending when the case was built
};
