// Where the card of an item stands that can be bought for a weapon.
#pragma once

#include <string>

#include "engine/object/Row.h"

struct StoreItem;

namespace ItemIcon {

// More rounds in the magazine that the weapon comes with, or its barrel at another length.
bool IsNativeLevel(Row<StoreItem> item);

// The template of its card, for the weapon in use; empty for an item without one.
std::string PathOf(Row<StoreItem> item);

}  // namespace ItemIcon
