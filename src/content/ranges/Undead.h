// The ways of the undead towards the player, and their pace.
#pragma once

namespace Undead {

void Register();

}  // namespace Undead
