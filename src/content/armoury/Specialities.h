// Mechanisms that only one weapon has.
#pragma once

#include <string_view>

#include "content/modelling/Model.h"

class SimWeaponManager;

namespace Specialities {

// Whether the bolt is drawn by a crank of its own under a cover, not by hand.
bool HasCrank(const Model::Built& built);
// Adds the markers of a part that no other weapon has; none for any other part.
Ref<SceneObject> Hold(const Model::Built& built, const Model::Built::Piece& piece,
                      const Ref<SceneObject>& whole);
// Adds the touch colliders that serve the mechanism themselves, and settings of the weapon.
void SetUp(std::string_view weapon, const Model::Built& built, const Ref<SceneObject>& triggers,
           SimWeaponManager& manager);

}  // namespace Specialities
