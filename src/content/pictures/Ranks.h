// Stand-ins for the badges of the ranks.
#pragma once

namespace Ranks {

void Register();

}  // namespace Ranks
