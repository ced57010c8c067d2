// A weapon as its owner has it, to be looked at only: assembled by its configuration as the simulator does
// it, with what is mounted in its place and in its paint.
#pragma once

#include <string>
#include <vector>

#include "engine/object/Row.h"
#include "engine/object/SceneObject.h"

struct Weapon;
struct WeaponConfig;

namespace FittedWeapon {

// What it takes that can be built ahead.
std::vector<std::string> ModelsOf(const Weapon& weapon, const WeaponConfig& config);

Ref<SceneObject> Show(Row<Weapon> weapon, const WeaponConfig& config, const Ref<SceneObject>& parent);

}  // namespace FittedWeapon
