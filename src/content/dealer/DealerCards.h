// The cards of the dealer's two lists: kinds of weapons, and weapons.
#pragma once

namespace DealerCards {

void Register();

}  // namespace DealerCards
