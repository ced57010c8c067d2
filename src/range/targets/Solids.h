// What stands on a range, around its targets.
#pragma once

#include "engine/math/Math.h"

namespace Solids {

// Metres from there to the next thing on the range that stands in the way, but not the ground that rises.
float RoomFrom(Vector3 place, Vector3 way, float most);

}  // namespace Solids
