// Spares a player who has just begun the tutorial and the years after it, for demonstrations.
#pragma once

#include <string>
#include <vector>

namespace Veteran {

// Behind the tutorial, with these weapons by their short names, and the last one in hand.
void Begin(const std::vector<std::string>& weapons);

}  // namespace Veteran
