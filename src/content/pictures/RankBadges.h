// Stand-ins for the badges of the ranks.
#pragma once

namespace RankBadges {

void Register();

}  // namespace RankBadges
