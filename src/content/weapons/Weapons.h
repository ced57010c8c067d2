// The weapons that players see and handle, as trees of scene objects. Their meshes are built when they are
// first shown, and kept as "Guns/Models/M9" until that is unloaded.
#pragma once

#include <cstddef>
#include <string>
#include <string_view>

#include "content/modelling/Model.h"

namespace Weapons {

void Register();

// By the catalogue's short name, such as "M9", or that of a cartridge or tool, such as "9x19"; none when it
// isn't modelled.
const Model::Built* Find(std::string_view name);

// What it is among the models that are built ahead.
std::string PathOf(std::string_view name);

// An object of that name with a child for each part: "Slide", "Barrel", "Trigger", "Magazine" ... A part
// stands at its hinge, so turning its object swings it. The muzzle points towards -z. None for an unknown
// name.
Ref<SceneObject> Show(std::string_view name, Ref<SceneObject> parent = nullptr);

}  // namespace Weapons
