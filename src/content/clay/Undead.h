// Whoever rose again: rags, wounds, and arms that reach for the player.
#pragma once

#include "content/clay/Bodies.h"

namespace Undead {

Clay Of(Bodies::Kind kind);

}  // namespace Undead
