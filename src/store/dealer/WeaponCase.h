// One case of the dealer's shop, with its weapon.
#pragma once

#include "catalogue/Weapon.h"
#include "engine/animation/Animation.h"

struct WeaponCase {
  enum class Standing { ForSale, OnItsWay, Owned };
  static Standing StandingOf(Row<Weapon> weapon);

  Row<Weapon> weapon;
  Standing standing = Standing::ForSale;  // as the player was last told
  Ref<SceneObject> node;                  // stands on the arc, with all the others below it
  Ref<Animation> model, reflection;       // the case, and its image in the polished counter
  Ref<SceneObject> foam;                  // with the weapon in it; only while the case is open
  float angle = 0;                        // degrees from the first case
  bool isOpen = false;
  bool isMoving = false;  // its lid is
};
