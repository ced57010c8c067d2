// The crosshair of a weapon that is fired from the hip.
#pragma once

namespace Crosshair {

inline constexpr const char* Path = "Interface/RangeReticle";

void Register();

}  // namespace Crosshair
