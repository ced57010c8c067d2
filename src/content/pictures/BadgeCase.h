// The case in which badges lie: walnut, lined with felt.
#pragma once

#include "engine/render/Texture.h"

namespace BadgeCase {

Shared<Texture> Tray(Vector2 size);  // of the interface, seen from above
Shared<Texture> Hollow();            // in the felt, for one badge, which fills 0.94 of it

}  // namespace BadgeCase
