// The range's announcer and the instructor, through a loudspeaker on a pole: it hides much of the machine.
#pragma once

#include <string>

#include "engine/audio/Sound.h"

namespace Announcer {

Shared<Sound> Say(const std::string& words);

}  // namespace Announcer
