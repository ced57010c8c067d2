// Stand-ins for the two currencies: their icons, and the coin that spins when a promotion is paid.
#pragma once

namespace Money {

void Register();

}  // namespace Money
