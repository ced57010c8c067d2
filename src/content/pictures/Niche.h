// What goods and honours are shown in: walnut boards, felt and brass. Each picture is as large as the control
// that it fills, in units of the interface.
#pragma once

#include "engine/render/Texture.h"

namespace Niche {

// A compartment of a cupboard, lined with felt. A lit one has a lamp below its upper board.
Shared<Texture> Of(Vector2 size, bool isLit = true);
// The cupboard that niches are set in.
Shared<Texture> Wall(Vector2 size);
// A case lined with felt, seen from above.
Shared<Texture> Tray(Vector2 size);
// In its felt, for something round that fills 0.94 of it.
Shared<Texture> Hollow();
// A plate of brass for a name.
Shared<Texture> Label(Vector2 size);

}  // namespace Niche
