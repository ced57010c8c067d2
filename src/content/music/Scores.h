// Everything that is played in the game.
#pragma once

#include "content/music/Score.h"

namespace Music {

const std::vector<Score>& Scores();

}  // namespace Music
