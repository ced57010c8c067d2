// The weapons as they are held on a range, and what is seen through their scopes.
#pragma once

namespace RangeWeapons {

void Register();

}  // namespace RangeWeapons
