// What the player has done on the ranges: the best result of each ladder, and the replays watched.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Shared.h"

struct RangeResult;

class RangeRecords {
 public:
  static inline Array<Array<Shared<RangeResult>>> RANGERESULTS;  // by pack and ladder; none until one is shot
  static inline int replaysViewed = 0;                           // to their end, since the start

  static std::string ResultFile(int pack, int ladder);  // where the save store keeps one
  static void BuildRangeResults();                      // new arrays without a result
};
