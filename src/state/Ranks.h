// The ranks. The player's experience with all weapons decides which one he has.
#pragma once

#include <string>

#include "engine/object/Array.h"

struct Rank {
  std::string shortName;  // before the player's name in the tab bar
  std::string longName;   // on the profile
  int rankIndex = 0;      // from 1
};

class Ranks {
 public:
  static const Array<int> RANKINCREMENTS;  // the experience at which the player leaves each rank
  static const Array<Rank> RANKTITLES;
};
