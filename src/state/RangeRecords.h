// The best result that the player has shot on each ladder.
#pragma once

#include <string>

#include "engine/object/Array.h"
#include "engine/object/Shared.h"

struct RangeResult;

class RangeRecords {
 public:
  static inline Array<Array<Shared<RangeResult>>> RANGERESULTS;  // by pack and ladder; none until one is shot

  static std::string ResultFile(int pack, int ladder);  // where the save store keeps one
  static void BuildRangeResults();                      // new arrays without a result
};
