// The ways of the zombies towards the player, and their pace.
#pragma once

namespace ZombieWalks {

void Register();

}  // namespace ZombieWalks
