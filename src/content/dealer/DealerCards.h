// The cards of the dealer's two lists: kinds of weapons, and weapons.
#pragma once

namespace DealerCards {

inline constexpr float Height = 0.28f;

void Register();

}  // namespace DealerCards
