// The pages of the event map, one for each range with a photo of it and the ladders that can be shot there,
// and the tabs that lead to them.
#pragma once

#include "engine/math/Math.h"

namespace RangePages {

void Register();

// Of the list of tabs, on a picture of 16 to 9.
Vector2 TabsPlace();
Vector2 TabsSize();

}  // namespace RangePages
