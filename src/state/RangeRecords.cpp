/*
 * Gives each pack a row as long as its ladder list, replacing all earlier results.
 */
#include "state/RangeRecords.h"

#include "range_catalogue/Ladders.h"

void RangeRecords::BuildRangeResults() {
  RANGERESULTS = Array<Array<Shared<RangeResult>>>::Empty();
  for (const Ladders::Pack& pack : Ladders::LADDERS) {
    RANGERESULTS.Append(Array<Shared<RangeResult>>::OfLength(pack.Length()));
  }
}
