// Every sound of the game, computed when it is first asked for.
#pragma once

#include <string_view>

#include "engine/audio/Sound.h"

namespace Sounds {

void Register();
Shared<Sound> OfPart(std::string_view name);  // of a weapon or of what hangs on it

}  // namespace Sounds
