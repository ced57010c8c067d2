// How often each movement succeeded, by the speed of the hands and by the frames that they had.
#pragma once

#include <cstdio>

namespace Trying {

// Reads lines of a movement, a hand's number, and 1 for a success, with tabs between.
void PrintTally(std::FILE* reports);

}  // namespace Trying
