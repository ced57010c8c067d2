// Fruit, bottles and boxes that are there to be shot to pieces.
#pragma once

#include "range/RangeState.h"

class DestructionTargets : public virtual RangeState {
 public:
  void PrepareSetPiece();
  void SpawnDestructionTargets(bool spawnActive);
  void DestroyDestructables();

 private:
  void AddDestructible(Ref<SceneObject> point);
};
