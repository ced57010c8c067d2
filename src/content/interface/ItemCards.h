// Cards of everything that can be bought for a weapon, with a picture of the item, and of the kinds of such
// things.
#pragma once

namespace ItemCards {

void Register();

}  // namespace ItemCards
