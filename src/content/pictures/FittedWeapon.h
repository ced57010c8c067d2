// A weapon as its owner has it, to be looked at only: assembled by its configuration as the simulator does
// it, with what is mounted in its place and in its paint.
#pragma once

#include "engine/object/Row.h"
#include "engine/object/SceneObject.h"

struct Weapon;
struct WeaponConfig;

namespace FittedWeapon {

Ref<SceneObject> Show(Row<Weapon> weapon, const WeaponConfig& config, const Ref<SceneObject>& parent);

}
