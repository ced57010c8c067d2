// What the player's hands look like, as meshes: a glove's body is cast in clay; fingers, patches and cuffs
// are sewn on.
#pragma once

#include "content/clay/Hands.h"
#include "engine/render/Mesh.h"

namespace Gloves {

Shared<Mesh> Hand(const Grasp& grasp);  // its leather is the second part
Shared<Mesh> Forearm();  // begins at the wrist, and goes back along z; its sleeve is the second part

}  // namespace Gloves
