// Cartridges as weapons show them and throw them out, and the flash at the muzzle.
#pragma once

#include <string_view>

struct Cartridge;

namespace Rounds {

void Register();
const Cartridge* Find(std::string_view model);  // none for shells

}  // namespace Rounds
