// Everything that is played in the game. What a player hears first stands first, and is recorded first.
#pragma once

#include "content/music/Score.h"

namespace Music {

const std::vector<Score>& Scores();

}  // namespace Music
