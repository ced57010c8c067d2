// The dealer's shop: its room, the cases on its counter with the weapons in their foam, what stands around
// them, the cards of its lists, and the money that players throw.
#pragma once

namespace Dealer {

void Register();

}  // namespace Dealer
