// What an item is called on a certain weapon.
#pragma once

#include <string>

struct StoreItem;
struct Weapon;

namespace ItemNames {

// A larger magazine of a weapon's own make goes by all the rounds that the weapon then has.
std::string On(const Weapon& weapon, const StoreItem& item);

}  // namespace ItemNames
