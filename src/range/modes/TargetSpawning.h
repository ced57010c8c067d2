// Takes an event and puts its targets on the range.
#pragma once

#include "range/RangeState.h"
#include "range/modes/TargetPlaces.h"

class TargetSpawning : public virtual RangeState {
 public:
  // Clears the range, lays the event out and brings the player and the weapon to it.
  void SetRangeEvent(Row<LadderEvent> range);
  void DestroyTargets();  // and all else that came with the event

 private:
  Routine SpawnTargets(Row<LadderEvent> range);
  void InitSpawnTargets();
  TargetPlaces Prepare();
  TargetPlaces PreparePasses();
  TargetPlaces PrepareCrowd();
  TargetPlaces PrepareAlley();
  TargetPlaces SpawnPlaces(const std::string& path, const std::string& target);
  void CalculateScoringRequirements();
  void BringPlayer();
  void OpenAlley();
};
