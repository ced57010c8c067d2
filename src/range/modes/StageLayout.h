// Lays out events that lead through several stages, from each of which the player walks on to the next.
#pragma once

#include "range/RangeState.h"
#include "range/modes/TargetPlaces.h"

class StageLayout : public virtual RangeState {
 public:
  TargetPlaces PrepareStages();

 private:
  std::vector<Row<LadderEvent>> ChooseStages() const;
  std::vector<Row<LadderEvent>> ChooseCompetition();
  void FindWays(const std::vector<Row<LadderEvent>>& stages);
};
