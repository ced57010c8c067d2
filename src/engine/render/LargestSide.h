// The longest side that a picture may have, and with it what is seen of the game.
#pragma once

inline constexpr int LargestSide = 8192;  // pixels
