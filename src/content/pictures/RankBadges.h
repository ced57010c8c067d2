// The badges of the ranks: stars above chevrons above bars, on enamelled shields. Officers and generals wear
// round ones.
#pragma once

namespace RankBadges {

void Register();

}  // namespace RankBadges
