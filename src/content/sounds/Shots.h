// The sound of every weapon's shot follows from its cartridge and barrel.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

struct WeaponCharacteristics;

namespace Shots {

std::vector<std::int16_t> Fired(std::string_view weapon, const WeaponCharacteristics& data, int take);

// By strength, from a pocket pistol's 0 to a heavy rifle's 10.
std::vector<std::int16_t> Suppressed(int strength, bool worksItself, int take);

// Whether the shot throws the case out and loads again, which is heard too.
bool WorksItself(const WeaponCharacteristics& data);

}  // namespace Shots
