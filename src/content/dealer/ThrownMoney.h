// Bundles of notes and coins on their way from the player's hand to the dealer's counter.
#pragma once

namespace ThrownMoney {

void Register();

}  // namespace ThrownMoney
