// Cartridges as weapons show them and throw them out, and the flash at the muzzle.
#pragma once

#include <string_view>

#include "engine/object/SceneObject.h"

struct Cartridge;
struct Weapon;

namespace Rounds {

void Register();
const Cartridge* Find(std::string_view model);  // none for shells

// Whether a rifle throws the cases of a pistol.
bool AreBorrowed(const Weapon& weapon);
Ref<SceneObject> ShowOneOf(const Weapon& weapon, const Ref<SceneObject>& parent);  // as it is loaded

}  // namespace Rounds
