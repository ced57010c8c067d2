/*
 * Names result files and sizes the result table after Ladders::LADDERS, which must therefore be
 * built first.
 */
#include "catalogue/RangeRecords.h"

#include <fmt/format.h>

#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"

std::string RangeRecords::ResultFile(int pack, int ladder) {
  // Pack 1 and ladder 3 give RangeResult_01_Default_3.
  return fmt::format("RangeResult_{}_{}", RangePacks::rangeLevels[static_cast<size_t>(pack)], ladder);
}

void RangeRecords::BuildRangeResults() {
  RANGERESULTS = Array<Array<Shared<RangeResult>>>::Empty();
  for (const Ladders::Pack& pack : Ladders::LADDERS) {
    RANGERESULTS.Append(Array<Shared<RangeResult>>::OfLength(pack.Length()));
  }
}
