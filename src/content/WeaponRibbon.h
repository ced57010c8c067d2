// The list of the player's weapons and its cards, the list of packs, and the rows of a run's figures.
#pragma once

namespace WeaponRibbon {

void Register();

}
