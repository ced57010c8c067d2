// Fruit, bottles and boxes that are there to be shot to pieces.
#pragma once

#include "range/RangeState.h"

class DestructionTargets : public virtual RangeState {
 public:
  void SpawnDestructionTargets(bool spawnActive);
  void DestroyDestructables();
};
