// The light in which portraits and struck metal are shown: that of the workbench, whose lamps shine from the
// upper left, with a cool one behind at the right.
#pragma once

#include "engine/math/Math.h"

namespace StudioLight {

// What a surface mirrors that way; a rough one mirrors it blurred.
Vector3 Mirrored(Vector3 way, float rough);
// Light as the picture on the screen has it, in 0..1: with the game's own tone curve.
Vector3 Shown(Vector3 light);

}  // namespace StudioLight
