// Every sound of the game, computed when it is first asked for.
#pragma once

namespace Sounds {

void Register();

}  // namespace Sounds
