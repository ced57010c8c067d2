// What the dealer tells about his weapons.
#pragma once

#include <string>
#include <string_view>

namespace DealerAbout {

// By the weapon's short name.
std::string GetWeaponDesc(std::string_view weaponName);

}  // namespace DealerAbout
