// Plays scores on recorded instruments.
#pragma once

#include "content/music/Score.h"
#include "engine/audio/Sound.h"

namespace Music {

// Played on another processor, and silent where the instruments aren't installed.
Shared<Sound> Play(const Score& score);

}  // namespace Music
