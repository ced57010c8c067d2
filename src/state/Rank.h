#pragma once

#include <string>

struct Rank {
  std::string shortName;  // before the player's name in the tab bar
  std::string longName;   // on the profile
  int rankIndex = 0;      // from 1
};
