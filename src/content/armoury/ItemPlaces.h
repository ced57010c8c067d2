// The places of a weapon's model where attachments and mounts sit, as its default assembly names them.
#pragma once

#include "content/modelling/Model.h"

struct Weapon;

namespace ItemPlaces {

void Add(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& whole);

}
