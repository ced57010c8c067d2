// Computed sounds that stand in for recorded ones and last as long as such sounds do.
#pragma once

namespace Sounds {

void Register();

}  // namespace Sounds
