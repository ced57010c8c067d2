// The list of the player's weapons and its cards, the list of packs, and that of a run's figures.
#pragma once

namespace WeaponRibbon {

void Register();

}
