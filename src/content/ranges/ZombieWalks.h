// The ways of the zombies towards the player, at a metre a second. Each event makes them faster or slower, by
// its ladder's ladderMinZSpeed and ladderMaxZSpeed.
#pragma once

namespace ZombieWalks {

void Register();

}  // namespace ZombieWalks
