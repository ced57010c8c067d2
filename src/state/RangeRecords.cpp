#include "state/RangeRecords.h"

void RangeRecords::BuildRangeResults(const std::vector<int>& laddersByPack) {
  RANGERESULTS = Array<Array<Shared<RangeResult>>>::OfLength(0);
  for (const int ladders : laddersByPack) RANGERESULTS.Append(Array<Shared<RangeResult>>::OfLength(ladders));
}
