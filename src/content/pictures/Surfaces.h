// Plain materials of ranges, showcase and weapons, with their textures in every size that the game has, and
// the surroundings that weapons mirror.
#pragma once

namespace Surfaces {

void Register();

}  // namespace Surfaces
