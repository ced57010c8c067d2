// A bench with weapons on it, in the light of a lamp: what the landing screen shows.
#pragma once

#include "engine/object/SceneObject.h"
#include "engine/render/Texture.h"

namespace Workbench {

// With its light, surroundings and main camera, which looks along z. One unit is a decimetre. Building it the
// first time takes as long as making the weapons' meshes and the surfaces' pictures: do it while a scene
// loads.
Ref<SceneObject> Build(Ref<SceneObject> parent = nullptr);

// Its lamp and surroundings alone.
void Light(const Ref<SceneObject>& place, float pool = 6.4f);
// What metal mirrors there, and where it is turned to all sides: a dim lamp, left of the eye and behind it,
// draws the side that the lamp above leaves out. Right behind the eye, it would turn black steel grey.
const Shared<Texture>& Surroundings();
const Shared<Texture>& SurroundingsOfTurned();

}  // namespace Workbench
